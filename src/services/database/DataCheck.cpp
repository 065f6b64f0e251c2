#include "services/database/DataCheck.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "services/database/DatabaseController.h"

namespace Quillon::Extensions::Database {

namespace {
// Cells that the game asks for by name.
struct Needed {
    std::string_view dataSet;
    std::vector<std::string_view> entries, keys;
    int lastLevel = -1;  // not below 0: "0_10" means the entries "0_10_0" to this one
};
const std::vector<Needed>& AllNeeded() {
    static const std::vector<Needed> needed = {
        {"Levels", {"0"}, {"starNeed", "prize", "token"}, 7},
        {"Levels", {"1", "2"}, {"starNeed", "prize", "token"}, 10},
        {"RoomCards",
         {"0_10", "0_11", "0_12", "0_13", "0_14", "0_15", "0_16", "1_3",  "1_4", "1_5", "1_6", "1_7",
          "1_8",  "1_9",  "1_16", "1_17", "1_18", "1_19", "1_20", "1_21", "2_0", "2_1", "2_2"},
         {"stars0", "stars1", "stars2", "price0", "price1", "price2"},
         2},
        {"GemPoints",
         {"moneybag", "vip", "tipHelper", "premiumRoomUpgrade", "levelUpDouble", "buyWithGem", "booster",
          "tokenExchange", "gemExchangeMultiplier"},
         {"value"}},
        {"Rewards", {"hospital_0", "hospital_1"}, {"money", "gems"}},
        {"Rewards", {"hospital_2"}, {"money"}},
        {"Rewards", {"tip", "first_wave"}, {"money"}, 2},
        {"Rewards",
         {"cabin", "area", "tattoo", "hair_dye", "washing", "parking", "tip_collector", "money_bag_vet"},
         {"money"}},
        {"Rewards", {"side_mission"}, {"money", "stars"}},
        {"Rewards", {"money_bag"}, {"money", "ammunition"}},
        {"Rewards", {"level_up"}, {"ammunition"}},
        {"Rewards", {"daily_gift"}, {"gems"}},
        {"Rewards", {"Room"}, {"stars", "journey"}},
        {"Rewards", {"SpecialRoom", "StarField", "FoodArea", "GameArea"}, {"stars"}},
        {"Rewards", {"room_card", "premium_room_card"}, {"journey"}},
        {"GemExchange", {"coin", "cash", "bag"}, {"gems", "multiple"}},
        {"WeaponExchange", {"few", "some", "many"}, {"gems", "charges"}},
        {"DailyOffers", {"pocket_money", "money", "gems"}, {"limit"}},
        {"Times", {"booster", "tip_collector", "emergecy", "money_bag"}, {"cooldown", "duration"}},
        {"Times",
         {"vip_patient", "next_IAP_offer", "moneybag", "first_money_bag", "side_mission",
          "first_side_mission"},
         {"cooldown"}},
        {"Times",
         {"first_tip_collector", "first_tip_collector_vet", "reception", "treatment_without_doctor"},
         {"duration"}},
        {"Multipliers",
         {"moneybag", "vip", "emergencyFirstGoal", "emergencySecondGoal", "emergencyThirdGoal"},
         {"multiplier"}},
        {"ActionTimes",
         {"mc_doctor_work", "mc_nurse_work", "mc_collecting_item", "helper_doctor_work", "helper_nurse_work"},
         {"speed"}},
        {"Characters",
         {"player"},
         {"walk_speed_0", "walk_speed_1", "walk_speed_2", "walk_speed_3", "walk_speed_4", "walk_speed_5",
          "walk_speed_6", "walk_speed_7", "walk_speed_booster", "more_speed_0", "more_speed_1",
          "more_speed_2", "more_speed_3", "more_speed_4", "more_speed_5", "more_speed_6", "more_speed_7"}},
        {"StaffLevels",
         {"1"},
         {"walkSpeed", "doctorWalkSpeed", "loaderCarry", "petStaffWalkSpeed", "petLoaderWalkSpeed",
          "petLoaderCarry"}},
        {"IAPProducts",
         {"starterpacknew", "specialpack", "noads", "essentialpack"},
         {"countdown", "first_countdown"}},
        {"IAPProducts",
         {"starterpacknew", "specialpack", "huntingset", "gem_01", "gem_02", "gem_03", "gem_04", "gem_05",
          "gem_06"},
         {"gems"}},
        {"DailyQuest", {"mainPrize"}, {"prizeValue"}},
        {"Lottery", {"slot"}, {"kind"}, 15},
        {"Lottery", {"shop"}, {"kind", "price"}, 6},
        {"Lottery", {"instead_of_character"}, {"kind", "count"}, 1},
        {"Lottery", {"spins_10", "spins_20", "spins_30", "spins_40"}, {"kind"}},
        {"Quests", {"0_0", "0_1", "1_0", "2_0"}, {"kind", "text", "icon", "target"}, 4},
    };
    return needed;
}

void CheckEntry(const DataSetConfig& table, std::string_view entry, const Needed& needed) {
    if (!FindIn(table.Data, entry)) {
        Log::Error("{}: the line \"{}\" is missing", table._dataAsset, entry);
        return;
    }
    for (std::string_view key : needed.keys) {
        const std::string* cell = table.Cell(entry, key);  // none: it was wrong, and that has been told
        if (cell && cell->empty()) Log::Error("{}: \"{}\" is empty", table.PlaceOf(entry), key);
    }
}

void CheckNeeded(const DatabaseConfig& config) {
    for (const Needed& needed : AllNeeded()) {
        auto table = std::ranges::find(config.allDataSets, needed.dataSet, &DataSetConfig::id);
        if (table == config.allDataSets.end()) {
            Log::Error("The table \"{}\" is missing", needed.dataSet);
            continue;
        }
        for (std::string_view entry : needed.entries) {
            if (needed.lastLevel < 0) CheckEntry(*table, entry, needed);
            for (int level = 0; level <= needed.lastLevel; level++)
                CheckEntry(*table, fmt::format("{}_{}", entry, level), needed);
        }
    }
}

// ---- Lines

// A separator too many moves the rest of its line into the wrong columns.
void CheckSeparators(const DataSetConfig& table) {
    std::optional<std::string> text = ReadAsset(table._dataAsset);
    if (!text) return;  // that has been told
    const char separator = table.GetCurrentSplitSymbol();
    int number = 0;
    std::ptrdiff_t columns = 0;
    Split(*text, '\n', [&](std::string_view line) {
        std::ptrdiff_t cells = std::ranges::count(line, separator) + 1;
        if (number++ == 0) columns = cells;
        if (cells > columns)
            Log::Error("{}:{}: {} cells in a table of {} columns", table._dataAsset, number, cells, columns);
    });
}

// ---- Prices

std::string_view CellOf(const DataSetConfig& table, std::string_view entry, std::string_view key) {
    const std::string* cell = table.Cell(entry, key);
    return cell ? std::string_view(*cell) : "";
}

// Back from purchase to purchase, until there is one that a level opens.
bool IsEverForSale(const DataSetConfig& table, std::string_view entry) {
    for (size_t steps = 0; steps <= table.Entries.size(); steps++) {
        std::string_view before = CellOf(table, entry, "after");
        if (before.empty()) return true;
        entry = before;
    }
    return false;
}

void CheckPrices(const DataSetConfig& table) {
    if (std::ranges::find(table.Keys(), "cost_buy") == table.Keys().end()) return;
    for (const std::string& entry : table.Entries) {
        std::string_view after = CellOf(table, entry, "after");
        auto report = [&](std::string_view mistake) {
            Log::Error("{}: \"{}\" {}", table.PlaceOf(entry), entry, mistake);
        };
        if (!table.HasPrice(entry)) report("has no price");
        if (CellOf(table, entry, "stage").empty()) report("needs its department in the column \"stage\"");
        if (after.empty() && CellOf(table, entry, "level").empty())
            report("needs what it comes after, or its level");
        if (!after.empty() && !FindIn(table.Data, after))
            report(fmt::format("comes after \"{}\", which isn't there", after));
        else if (!IsEverForSale(table, entry))
            report("comes after itself, so it is never for sale");
    }
}

// ---- Levels

// Stars are counted over the whole hospital, so a level that needs fewer than the one before would be
// skipped.
void CheckLevels(const DataSetConfig& table) {
    if (table.id != "Levels") return;
    for (const std::string& entry : table.Entries) {
        size_t bar = entry.find('_') + 1;
        int level = ParseInt(std::string_view(entry).substr(bar)).value_or(0);
        std::string before = entry.substr(0, bar) + std::to_string(level - 1);
        auto need = ParseFloat(CellOf(table, entry, "starNeed"));
        auto needBefore = ParseFloat(CellOf(table, before, "starNeed"));
        if (need && needBefore && *need <= *needBefore)
            Log::Error("{}: needs no more stars than \"{}\"", table.PlaceOf(entry), before);
    }
}
}  // namespace

int CheckData() {
    int before = Log::ErrorCount();
    DatabaseController::Open();  // reading them tells most
    CheckData(DatabaseController::Config());
    return Log::ErrorCount() - before;
}

void CheckData(const DatabaseConfig& config) {
    for (const DataSetConfig& table : config.allDataSets) {
        CheckSeparators(table);
        CheckPrices(table);
        CheckLevels(table);
    }
    CheckNeeded(config);
}

}  // namespace Quillon::Extensions::Database
