#include "services/database/DataCheck.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/Text.h"
#include "services/database/DatabaseController.h"

namespace Quillon::Extensions::Database {

namespace {
// Cells that the game asks for by name.
struct Needed {
    std::string_view dataSet;
    std::vector<std::string_view> entries, keys;
};
const std::vector<Needed>& AllNeeded() {
    static const std::vector<Needed> needed = {
        {"GemPoints",
         {"moneybag", "vip", "tipHelper", "premiumRoomUpgrade", "levelUpDouble", "buyWithGem", "booster",
          "tokenExchange", "gemExchangeMultiplier"},
         {"value"}},
        {"Times", {"booster", "tip_collector", "emergecy"}, {"cooldown", "duration"}},
        {"Times", {"vip_patient", "next_IAP_offer", "moneybag", "money_bag"}, {"cooldown"}},
        {"Multipliers",
         {"moneybag", "vip", "emergencyFirstGoal", "emergencySecondGoal", "emergencyThirdGoal"},
         {"multiplier"}},
        {"ActionTimes",
         {"mc_doctor_work", "mc_nurse_work", "mc_collecting_item", "helper_doctor_work", "helper_nurse_work"},
         {"speed"}},
        {"Characters",
         {"player"},
         {"walk_speed_0", "walk_speed_1", "walk_speed_2", "walk_speed_3", "walk_speed_4", "walk_speed_5",
          "walk_speed_6", "walk_speed_7", "walk_speed_booster"}},
        {"StaffLevels", {"1"}, {"walkSpeed", "doctorWalkSpeed", "loaderCarry"}},
        {"IAPProducts", {"3", "4", "5", "6"}, {"countdown", "first_countdown", "discount_1"}},
        {"DailyQuest", {"mainPrize"}, {"prizeValue"}},
    };
    return needed;
}

void CheckNeeded(const DatabaseConfig& config) {
    for (const Needed& needed : AllNeeded()) {
        auto table = std::find_if(config.allDataSets.begin(), config.allDataSets.end(),
                                  [&needed](auto& one) { return one.id == needed.dataSet; });
        if (table == config.allDataSets.end()) {
            Log::Error("The table \"{}\" is missing", needed.dataSet);
            continue;
        }
        for (std::string_view entry : needed.entries)
            for (std::string_view key : needed.keys) {
                const std::string* cell = table->Cell(entry, key);
                if (!cell || !ParseFloat(*cell))
                    Log::Error("{}: the game needs a number for \"{}\", \"{}\"", table->_dataAsset, entry,
                               key);
            }
    }
}

// A pad without a price would be free.
void CheckPrices(const DataSetConfig& table) {
    if (std::find(table.Keys().begin(), table.Keys().end(), "cost_buy") == table.Keys().end()) return;
    for (size_t i = 0; i < table.Entries.size(); i++) {
        bool hasPrice = std::any_of(table.Keys().begin(), table.Keys().end(), [&](const std::string& key) {
            const std::string* cell = key.starts_with("cost_") ? table.Cell(table.Entries[i], key) : nullptr;
            return cell && ParseInt(*cell).value_or(0) > 0;
        });
        if (!hasPrice)
            Log::Error("{}:{}: \"{}\" has no price", table._dataAsset, table.entryLines[i], table.Entries[i]);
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
    for (const DataSetConfig& table : config.allDataSets) CheckPrices(table);
    CheckNeeded(config);
}

}  // namespace Quillon::Extensions::Database
