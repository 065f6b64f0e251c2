#include "porting/MyGameDataManager.h"

#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/ProfileFile.h"
#include "engine/ProfileFolder.h"
#include "porting/MyQZManager.h"
#include "porting/ZipHelper.h"

namespace Kx {

namespace {

// In JSON
constexpr const char *kValues = "list_saveGames", *kTimes = "list_itemV";
// In the profile. The last one is there while the server has a copy that this game couldn't read.
constexpr const char *mysavegameStr = "mysavegame", *db_tstamps_str = "db_tstamps_str",
                     *kUnread = "mysavegame_unread";

template <class Value>
Json ToJson(const char* name, const std::map<std::string, Value>& dictionary) {
    Json entries{Json::Members()};
    for (auto& [key, value] : dictionary) entries.Set(key, value);
    return Json(Json::Members{{name, std::move(entries)}});
}

// None when there is anything else in it.
template <class Value>
std::optional<std::map<std::string, Value>> FromJson(const char* name, const std::optional<Json>& json) {
    if (!json || !(*json)[name].IsObject()) return {};
    std::map<std::string, Value> dictionary;
    for (auto& [key, member] : (*json)[name].AllMembers()) {
        bool isGood = member.Visit([&](const auto& value) {
            if constexpr (std::is_same_v<std::decay_t<decltype(value)>, Value>) dictionary[key] = value;
            return std::is_same_v<std::decay_t<decltype(value)>, Value>;
        });
        if (!isGood) return {};
    }
    return dictionary;
}

// The server gets each dictionary as a text in a text.
std::string Pack(const Json& dictionary) {
    return ZipHelper::GetStringByDataset(Json(dictionary.Write(Json::Layout::Indented)).Write());
}
std::optional<Json> Unpack(const Json& packed) {
    std::optional<Json> text = ZipHelper::GetDatasetByString(packed.AsText());
    return text ? Json::Parse(text->AsText()) : std::nullopt;
}

bool IsKeyOfGame(std::string_view key) {
    return MyGameDataManager::isKeyOfGame && MyGameDataManager::isKeyOfGame(key);
}

// Version 1.0.1 kept each value under a longer name.
void TakeOldNames() {
    const std::string before = std::string(mysavegameStr) + ".";
    for (const ProfileKey& old : ProfileFile::KeysOf(Store())) {
        if (!old.name.starts_with(before)) continue;
        const std::string key = old.name.substr(before.size());
        if (IsKeyOfGame(key)) continue;
        if (!Store().Has(key)) Store().SetText(key, Store().GetText(old.name));
        Store().Delete(old.name);
    }
}

}  // namespace

// ---- What is saved

std::string MyGameDataManager::SaveGame_PlayerInfo_Get(std::string_view path, std::string_view defaultStr) {
    return std::string(Store().GetText(path, defaultStr));
}

void MyGameDataManager::SaveGame_PlayerInfo_Set(std::string_view path, std::string_view value) {
    if (!isLoaded) LocalData_InitGameData();
    Store().SetText(path, value);
    list_saveGames[std::string(path)] = value;
    KeepAnew();
    SaveGameReportData();
}

void MyGameDataManager::SaveGame_PlayerInfo_DeleteKey(std::string_view path) {
    if (!isLoaded) LocalData_InitGameData();
    Store().Delete(path);
    if (list_saveGames.erase(std::string(path))) KeepAnew();
}

void MyGameDataManager::Set_db_tstamps(const std::vector<std::string>& dbNames, int64_t timestamp) {
    if (!isLoaded) LocalData_InitGameData();
    for (const std::string& name : dbNames) list_itemV[name] = timestamp;
    KeepAnew();
    SaveGameReportData();
}

// Even if the other copy was damaged or unread: from now on this phone's copy is the newest.
void MyGameDataManager::KeepAnew() {
    Store().SetText(db_tstamps_str, ToJson(kTimes, list_itemV).Write());
    Store().SetText(mysavegameStr, ToJson(kValues, list_saveGames).Write());
    Store().Delete(kUnread);
    isLoaded = true;
}

// ---- From the profile or the server

// A damaged profile counts as loaded only once it was saved anew: it must not replace the server's copy.
void MyGameDataManager::LocalData_InitGameData() {
    isLoaded = !Store().Has(kUnread);
    auto read = [this](auto& dictionary, const char* name, const char* key) {
        dictionary.clear();
        if (!Store().Has(key)) return;
        auto kept = FromJson<typename std::decay_t<decltype(dictionary)>::mapped_type>(
            name, Json::Parse(Store().GetText(key)));
        isLoaded &= kept.has_value();
        if (kept) dictionary = std::move(*kept);
    };
    read(list_itemV, kTimes, db_tstamps_str);
    read(list_saveGames, kValues, mysavegameStr);
    TakeOldNames();
}

bool MyGameDataManager::InitGameData(std::string_view formatData) {
    const Json record = Json::Parse(formatData).value_or(Json());
    auto times = FromJson<int64_t>(kTimes, Unpack(record["s_db_tstamps"]));
    auto values = FromJson<std::string>(kValues, Unpack(record["s_save_Game"]));
    const Json &tutorialStage = record["s_OmbrelSdk_tutorial_stage"], &stage = record["s_OmbrelSdk_stage"],
               &session = record["s_OmbrelSdkSession"];
    if (!times || !values || !tutorialStage.IsNumber() || !stage.IsNumber() || !session.IsNumber()) {
        Log::Warning("The server's copy of the game can't be read; this phone keeps its own");
        // A newer game may still read it, and it may be another account's than what this phone holds.
        Store().SetInt(kUnread, 1);
        isLoaded = false;
        return false;
    }
    list_itemV = std::move(*times);
    list_saveGames = std::move(*values);
    KeepAnew();  // or the next start would load the old ones, and send them over the good copy
    SaveGame_Format();
    OmbrelSdk_tutorial_stage = tutorialStage.AsInt();
    OmbrelSdk_stage = stage.AsInt();
    OmbrelSdkSession = session.AsInt();
    return true;
}

void MyGameDataManager::SaveGame_Format() {
    for (auto& [key, value] : list_saveGames)
        if (!IsKeyOfGame(key)) Store().SetText(key, value);
}

// ---- To the server

void MyGameDataManager::SaveGameInfoNow() {
    constexpr int kPause = 2;  // seconds
    int now = int(Clock::Get().RealSeconds());
    if (now - myNowSaveTime <= kPause) return;
    myNowSaveTime = now;
    SaveInfo();
}

void MyGameDataManager::SaveInfo() {
    if (!isLoaded || MyQZManager::loginId().empty()) return;
    Json record;
    record.Set("s_db_tstamps", Pack(ToJson(kTimes, list_itemV)));
    record.Set("s_save_Game", Pack(ToJson(kValues, list_saveGames)));
    record.Set("s_OmbrelSdk_tutorial_stage", int(OmbrelSdk_tutorial_stage));
    record.Set("s_OmbrelSdk_stage", int(OmbrelSdk_stage));
    record.Set("s_OmbrelSdkSession", int(OmbrelSdkSession));
    MyQZManager::GameSystemReport(record.Write(Json::Layout::Indented));
}

void MyGameDataManager::SaveGameReportData() {
    if (ShowBuDan && !mysaveCor.IsRunning()) mysaveCor = Run(SaveLater());
}

Routine MyGameDataManager::SaveLater() {
    co_await Seconds(15);
    SaveInfo();
}

void MyGameDataManager::CreateOrOPenFile(std::string_view info, const std::string& path) {
    if (!StaysInFolder(path))
        return Log::Warning("Only files of the profile's folder can be written; refused");
    ProfileFiles::Write(path, std::string(info) + "\n");
}

}  // namespace Kx
