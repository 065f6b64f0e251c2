#include "services/database/ColumnRange.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "engine/Text.h"

namespace Quillon::Extensions::Database {

namespace {
using enum ColumnRange::Numbers;

constexpr float kMostMoney = 1'000'000, kMostGems = 1000, kDay = 86'400;

constexpr ColumnRange kRanges[] = {
    {"MedicalPrices", "cost_", Whole, 0, kMostMoney},
    {"MedicalPrices", "stage", Whole, 0, 6},
    {"MedicalPrices", "level", Whole, 0, 7},
    {"BeautyPrices", "cost_", Whole, 0, kMostMoney},
    {"BeautyPrices", "stage", Whole, 0, 9},
    {"BeautyPrices", "level", Whole, 0, 10},
    {"VetPrices", "cost_", Whole, 0, kMostMoney},
    {"VetPrices", "stage", Whole, 0, 4},
    {"VetPrices", "level", Whole, 0, 10},
    {"Levels", "starNeed", Any, 1, 9999},
    {"Levels", "prize", Whole, 0, kMostMoney},
    {"Levels", "token", Whole, 0, 40},     // they fly to the counter one by one
    {"RoomCards", "stars", Whole, 0, 10},  // the card shows no halves
    {"RoomCards", "price", Whole, 1, 1000},
    {"Rewards", "money", Whole, 0, kMostMoney},
    {"Rewards", "", Whole, 0, 40},  // they fly to their counter one by one
    {"GemPoints", "value", Whole, 0, kMostGems},
    {"GemExchange", "gems", Whole, 1, kMostGems},
    {"GemExchange", "multiple", Whole, 1, 1000},
    {"WeaponExchange", "gems", Whole, 1, kMostGems},
    {"WeaponExchange", "charges", Whole, 1, 100},
    {"DailyOffers", "gems", Whole, 0, 40},  // they fly to the counter one by one
    {"DailyOffers", "limit", Whole, 1, 100},
    {"Times", "", Any, 0, kDay},  // seconds
    {"Multipliers", "multiplier", Any, 0, 100},
    {"ActionTimes", "speed", Any, 0, 60},          // seconds
    {"Characters", "walk_speed_", Any, 0.5f, 20},  // metres a second
    {"Characters", "more_speed_", Any, 0, 5},
    {"StaffLevels", "walkSpeed", Any, 0.5f, 20},
    {"StaffLevels", "doctorWalkSpeed", Any, 0.5f, 20},
    {"StaffLevels", "loaderCarry", Whole, 1, 8},  // more than a store hands out would never come together
    {"StaffLevels", "petStaffWalkSpeed", Any, 0.5f, 20},
    {"StaffLevels", "petLoaderWalkSpeed", Any, 0.5f, 20},
    {"StaffLevels", "petLoaderCarry", Whole, 1, 8},
    {"DailyQuest", "prizeValue", Whole, 0, 40},
    {"Quests", "target", Whole, 1, 1000},
    {"Quests", "tokens", Whole, 0, 40},  // they fly to the counter one by one
    {"Quests", "gems", Whole, 0, 40},
    {"Quests", "money", Whole, 0, kMostMoney},
    {"Lottery", "count", Whole, 0, 600},  // seconds; hearts, gems and tokens fly one by one
    {"Lottery", "bags", Any, 0, 10},
    {"Lottery", "price", Whole, 1, kMostGems},
    {"Lottery", "limit", Whole, 1, 100},
    {"IAPProducts", "countdown", Whole, 0, kDay},  // minutes
    {"IAPProducts", "first_countdown", Whole, 0, kDay},
    {"IAPProducts", "discount_1", Whole, 0, 99},
    {"IAPProducts", "", Whole, 0, kMostGems},
    {"Skills", "fakeValue%", Any, 0, 1000},
    {"Skills", "realValue", Any, 0, 1000},
    {"Skills", "cost", Whole, 0, kMostGems},
    {"Healing", "normalValue", Whole, 0, kMostGems},
    {"Healing", "premiumValue", Whole, 0, kMostGems},
    {"Healing", "expValue", Whole, 0, kMostGems},
    {"Healing", "gemValue", Whole, -1, kMostGems},  // -1: not for sale
};
}  // namespace

bool ColumnRange::Allows(std::string_view cell) const {
    if (numbers == Whole && !ParseInt(cell)) return false;
    std::optional<float> number = ParseFloat(cell, Grouping::Accepted);
    return number && *number >= least && *number <= most;
}

std::string ColumnRange::NearestTo(std::string_view cell) const {
    std::optional<float> number = ParseFloat(cell, Grouping::Accepted);
    if (!number || std::isnan(*number)) return "";
    float nearest = std::clamp(*number, least, most);
    return numbers == Whole ? std::to_string(std::lround(nearest)) : fmt::format("{}", nearest);
}

std::string ColumnRange::InWords() const {
    return fmt::format("{} from {} to {}", numbers == Whole ? "whole number" : "number", least, most);
}

const ColumnRange* ColumnRange::Of(std::string_view dataSet, std::string_view column) {
    auto found = std::ranges::find_if(kRanges, [&](const ColumnRange& range) {
        return range.dataSet == dataSet && column.starts_with(range.beginning);
    });
    return found == std::end(kRanges) ? nullptr : found;
}

}  // namespace Quillon::Extensions::Database
