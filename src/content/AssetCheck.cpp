#include "content/AssetCheck.h"

#include <fmt/format.h>

#include <filesystem>

#include "content/interface/QuestPlaces.h"
#include "engine/Files.h"
#include "engine/Text.h"
#include "engine/formats/Json.h"
#include "engine/formats/Xml.h"
#include "engine/interface/Font.h"
#include "engine/interface/Icons.h"
#include "features/AbilitiesManager.h"
#include "features/HealingJourneyBar.h"
#include "ghosthunt/lottery/RewardFeatures.h"
#include "mechanics/progress/QuestsBase.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
// The line's id begins with the hospital's number.
bool IsQuest(std::string_view id, std::string_view word) {
    int hospital = ParseInt(id.substr(0, 1)).value_or(0);
    return QuestsBase::NameOf(QuestsBase::Named(word, hospital), hospital) == word;
}
bool IsPrize(std::string_view, std::string_view word) {
    for (int type = 0; type <= int(RewardType::TipHelper); type++)
        if (NameOf(RewardType(type)) == word) return true;
    return false;
}
bool IsSeasonPrize(std::string_view id, std::string_view word) {
    int row = ParseInt(id).value_or(0);
    return Cloud(row, false).Kind() == word || Cloud(row, true).Kind() == word;
}

constexpr struct {
    const char *table, *column;
    bool (*knows)(std::string_view id, std::string_view word);
} kWords[] = {
    {"Quests", "kind", IsQuest},
    {"Quests", "icon", [](std::string_view, std::string_view word) { return IsIcon(word); }},
    {"Lottery", "kind", IsPrize},
    {"Skills", "type",
     [](std::string_view, std::string_view word) { return AbilitiesManager::IsType(word); }},
    {"Healing", "normalType", IsSeasonPrize},
    {"Healing", "premiumType", IsSeasonPrize},
};

// A quest leads to its work.
void CheckPlaces(std::vector<std::string>& mistakes) {
    for (const std::string& id : DatabaseController::EntriesOf("Quests")) {
        int hospital = ParseInt(id.substr(0, 1)).value_or(0);
        std::string_view kind = DatabaseController::GetString("Quests", id, "kind").value_or("");
        if (IsQuest(id, kind) && !HasPlace(QuestsBase::Named(kind, hospital), hospital))
            mistakes.push_back(fmt::format("{}: QuestPlaces.cpp doesn't say where to do \"{}\"",
                                           DatabaseController::PlaceOf("Quests", id), kind));
    }
}

// Each letter once, beginning with the line where it stands first.
void CheckLetters(const std::string& file, std::vector<std::string>& mistakes) {
    std::string missing;
    int number = 0;
    Split(ReadAsset(file).value_or(""), '\n', [&](std::string_view line) {
        number++;
        if (line.starts_with('#')) return;
        while (!line.empty()) {
            std::string_view rest = line;
            char32_t letter = NextLetter(line);
            std::string_view shown = rest.substr(0, rest.size() - line.size());
            if (letter < ' ' || Font::Shared().Has(letter) || missing.find(shown) != missing.npos) continue;
            missing += shown;
            mistakes.push_back(fmt::format("{}:{}: the font has no \"{}\"", file, number, shown));
        }
    });
}
}  // namespace

std::vector<std::string> CheckFiles() {
    struct {
        const char *name, *format;
        bool (*isSound)(std::string_view text);
    } files[] = {
        {"GameConfig.xml", "XML", [](std::string_view text) { return XmlElement::Parse(text).has_value(); }},
        {"feedata_ali.xml", "XML", [](std::string_view text) { return XmlElement::Parse(text).has_value(); }},
        {"mygameconfig.json", "JSON", [](std::string_view text) { return Json::Parse(text).has_value(); }},
    };
    std::vector<std::string> mistakes;
    for (const auto& file : files) {
        std::optional<std::string> text = ReadAsset(file.name);
        if (!text)
            mistakes.push_back(fmt::format("{}: can't be read", file.name));
        else if (!file.isSound(*text))
            mistakes.push_back(fmt::format("{}: isn't valid {}", file.name, file.format));
    }
    return mistakes;
}

std::vector<std::string> CheckWords() {
    std::vector<std::string> mistakes;
    for (const auto& words : kWords)
        for (const std::string& id : DatabaseController::EntriesOf(words.table)) {
            std::string_view word = DatabaseController::GetString(words.table, id, words.column).value_or("");
            if (!word.empty() && !words.knows(id, word))
                mistakes.push_back(fmt::format("{}: the game knows no {} \"{}\"",
                                               DatabaseController::PlaceOf(words.table, id), words.column,
                                               word));
        }
    CheckPlaces(mistakes);
    return mistakes;
}

std::vector<std::string> CheckLetters() {
    std::vector<std::string> mistakes;
    for (const char* folder : {"config", "data"})
        for (const auto& file : std::filesystem::directory_iterator(AssetFolder() + "/" + folder)) {
            std::string name = file.path().filename().string();
            // While a table is open, its editor keeps hidden notes beside it.
            if (!name.starts_with('.')) CheckLetters(fmt::format("{}/{}", folder, name), mistakes);
        }
    return mistakes;
}
