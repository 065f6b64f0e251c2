#include "extensions/CurrencyConverter/CurrencyConverterController.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "economy/MoneyGemUICanvas.h"
#include "engine/Report.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "extensions/PassiveIncome/PassiveIncomeController.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/screen/HudBase.h"

namespace Quillon::Extensions::CurrencyConverter {

std::span<const AssetField> CurrencyConverterConfig::Fields() {
    using Config = CurrencyConverterConfig;
    static constexpr AssetField fields[] = {Field<&Config::currencyMultiplierBetweenHospitals>,
                                            Field<&Config::defaultGemPrice>,
                                            Field<&Config::unlockedHospitalIndex>,
                                            Field<&Config::minimumOldHospitalMoneyToUnlock>,
                                            Field<&Config::playerInDuration>,
                                            Field<&Config::sliderTutorialAnimationDuration>,
                                            Field<&Config::sliderTutorialAnimationStartPercent>};
    return fields;
}

void CurrencyConverterController::OnCreated() {
    KitFeature::OnCreated();
    HospitalSwitchController::OnLastActiveHospitalChange.Add(this, UpdateIsActive);
}

void CurrencyConverterController::UpdateIsActive(int hospitalIndex) {
    if (IsUnlocked() || hospitalIndex < Settings().unlockedHospitalIndex) return;
    for (int older = hospitalIndex - 1; older >= 0; older--)
        if (PassiveIncomeController::GetCurrencyAmount(older) >= Settings().minimumOldHospitalMoneyToUnlock)
            return Stored().Unlock();
}

// ---- The panel

void CurrencyConverterController::OpenPanel(bool withAtm) {
    isPanelOpen = true, isPanelOpenedWithAtm = withAtm;
    OnNeedPanel();
}

void CurrencyConverterController::HandlePanelDisable() {
    OnPanelDisabled();
    isPanelOpen = false, isPanelOpenedWithAtm = false;
}

// ---- The exchange

double CurrencyConverterController::RatioBetween(int hospitals) {
    return std::pow(double(Settings().currencyMultiplierBetweenHospitals), hospitals);
}

CurrencyConverterController::Exchange CurrencyConverterController::ExchangeOf(int money, float share,
                                                                              int hospitals) {
    int used = int(double(money) * std::clamp(share, 0.0f, 1.0f));
    return {used, int(std::ceil(used / RatioBetween(hospitals)))};
}

bool CurrencyConverterController::HandleTransactions(bool withGem, int oldHospitalIndex, Exchange exchange,
                                                     int priceAsGems) {
    using Income = PassiveIncomeController;
    WalletBase& wallet = Hospital().Wallet();
    if (exchange.used > Income::GetCurrencyAmount(oldHospitalIndex)) return false;
    if (withGem && (priceAsGems == 0 || wallet.totalGem < priceAsGems)) return false;
    if (withGem) {
        wallet.UpdateGem(-priceAsGems);
        OnCurrencyChange("Gem", -priceAsGems, wallet.totalGem);
    }
    Income::UseMoney(oldHospitalIndex, exchange.used);
    OnCurrencyChange(Income::MoneyId(oldHospitalIndex), -exchange.used,
                     Income::GetCurrencyAmount(oldHospitalIndex));

    int64_t worth = int64_t(exchange.converted) * (withGem ? 2 : 1);
    int added = int(std::min<int64_t>(worth, std::numeric_limits<int>::max()));
    wallet.UpdateCurrency(added);
    constexpr int kNotes = 20;
    if (auto* icons = MoneyGemUICanvas::Instance())
        icons->UIMoneyEffectPop(Hospital().Hud().mainCanvas.Get(), kNotes);
    OnCurrencyChange(Income::MoneyId(Hospital().Index()), added, wallet.totalCurrency);
    OnConvertHappen(withGem);
    return true;
}

void CurrencyConverterController::Describe(Report& report) const {
    report("unlocked", IsUnlocked())("panelOpen", IsPanelOpen());
}

}  // namespace Quillon::Extensions::CurrencyConverter
