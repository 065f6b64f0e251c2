#include "extensions/PassiveIncome/PassiveIncomePanel.h"

#include <algorithm>

#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "extensions/PassiveIncome/PassiveIncomeController.h"
#include "mechanics/screen/NumberTexts.h"
#include "porting/AD.h"
#include "services/MervikVibration.h"

namespace Quillon::Extensions::PassiveIncome {

using Income = PassiveIncomeController;

Routine PassiveIncomePanel::KeepUp() {
    for (;;) {
        UpdatePanel();
        co_await Seconds(1);
    }
}

PassiveIncomeFigures PassiveIncomePanel::Figures() const {
    using enum PassiveIncomeFigures::Upgrade;
    int hospital = HospitalSwitchController::LastSelectedHospitalOnUI(), level = Income::PassiveIncomeLevel();
    int earned = Income::CalculateIncome(hospital), most = Income::MostIncome(hospital);
    int claimGems = Income::Settings().claimCostByGems;
    bool isHighest = Income::IsPassiveIncomeMax(), isForTokens = Income::CanUpgradeIncomeLevel(false);
    auto gain = [hospital](int at) {
        return "+" + GetMeasuredAmountAsString(Income::IncomeAnHour(hospital, at)) + "/h";
    };
    return {.icon = HospitalSwitchController::GetCurrencyIcon(hospital),
            .balance = GetMeasuredAmountAsString(Income::GetCurrencyAmount(hospital)),
            .cash = "<color=#42FF78>" + GetMeasuredAmountAsString(earned) + "</color>/" +
                    GetMeasuredAmountAsString(most),
            .share = float(earned) / float(std::max(most, 1)),
            .gain = gain(level),
            .nextGain = gain(isHighest ? level : level + 1),
            .claimGems = claimGems,
            .canClaim = earned > 0,
            .hasClaimGems = Income::GemAmount() >= claimGems,
            .upgrade = isHighest     ? Highest
                       : isForTokens ? Tokens
                                     : Gems,
            .upgradePrice = Income::UpgradePrice(!isForTokens),
            .canUpgrade = isForTokens || Income::CanUpgradeIncomeLevel(true)};
}

void PassiveIncomePanel::ClaimReward(bool isGem) {
    isGem ? MervikVibration::MoneySpend() : MervikVibration::VibrateLight();
    Income::GiveIncomeOnUI(HospitalSwitchController::LastSelectedHospitalOnUI(), isGem);
    UpdatePanel();
    Kx::AD::OpenPlaque("level_fail");
}

void PassiveIncomePanel::UpgradeIncomeLevel(bool isGem) {
    Income::UpgradeIncomeLevel(isGem);
    UpdatePanel();
}

}  // namespace Quillon::Extensions::PassiveIncome
