#include "sdk/desktop/GameSystem.h"

#include <filesystem>
#include <optional>

#include "engine/Files.h"
#include "engine/formats/Json.h"
#include "sdk/AndroidBridge.h"

namespace Qz {

namespace {
constexpr const char* kPlayer = "1";

std::string RecordFile() { return GameSystem::folder + "/player1.json"; }

void Answer(std::string_view action, const std::optional<Json>& body) {
    const std::string outcome = body ? "#true#" + Json(Json::Members{{"body", *body}}).Write() : "#false#";
    AndroidBridge::SendMessage("CoreManager", "ReportUserDataCallBack", std::string(action) + outcome);
}

// None when the server can't be reached, or its record is damaged.
std::optional<Json> PlayerAsKept() {
    if (GameSystem::folder.empty()) return {};
    std::optional<std::string> kept = ReadFile(RecordFile());
    std::optional<Json> record = kept ? Json::Parse(*kept) : Json("");
    if (!record) return {};
    return Json(Json::Members{{"player", Json::Members{{"loginId", kPlayer}, {"itemList", *record}}}});
}

bool Keep(std::string_view loginId, const std::string& record) {
    if (GameSystem::folder.empty() || loginId != kPlayer || !Json::Parse(record)) return false;
    std::error_code error;
    std::filesystem::create_directories(GameSystem::folder, error);
    return WriteFile(RecordFile(), record);
}
}  // namespace

bool GameSystem::Take(std::string_view funName, std::span<const SdkValue> args) {
    constexpr size_t kRecord = 4;  // its place in a report
    auto done = [](bool isDone) { return isDone ? std::optional(Json(Json::Members())) : std::nullopt; };
    if (funName == "gameSystemLogin" || funName == "gameSystemQuery")
        Answer("login", PlayerAsKept());
    else if (funName == "gameSystemReport")
        Answer("report", done(args.size() > kRecord && Keep(args[0].Text(), args[kRecord].Text())));
    else if (funName == "gameSystemBind")
        Answer("bind", done(!folder.empty()));
    else
        return false;
    return true;
}

}  // namespace Qz
