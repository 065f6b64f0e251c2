// Rates and prices of the income that hospitals earn on their own.
#pragma once
#include <vector>

#include "engine/AssetField.h"

namespace Quillon::Extensions::PassiveIncome {

// The amounts are money an hour, whatever their names say.
struct PassiveIncomeConfig {
    static constexpr const char* kName = "PassiveIncomeConfig";

    int hospitalCount = 3;
    int saveCooldownInSeconds = 10;  // time is written down in steps of this length
    int maxRoomLevel = 3;            // so many levels of a room count
    std::vector<float> normalRoomLevelMultipliersInMinutes{0, 0, 0};
    float specialRoomMoneyMultiplierInMinutes = 0, specialAreaMoneyMultiplierInMinutes = 0;
    std::vector<float> maxPassedTimePerHospital{0, 0, 0};  // hours; then the till is full

    int claimCostByGems = 3, gemRewardMultiplier = 2;

    // For each level of income; the last one can't be raised.
    std::vector<float> incomeRates{1};
    std::vector<int> incomeRatePricesByXp{0}, incomeRatePricesByGem{0};

    static std::span<const AssetField> Fields();
};

}  // namespace Quillon::Extensions::PassiveIncome
