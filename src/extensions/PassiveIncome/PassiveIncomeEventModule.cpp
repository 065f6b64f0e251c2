#include "extensions/PassiveIncome/PassiveIncomeEventModule.h"

#include <cstdlib>

#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "extensions/PassiveIncome/PassiveIncomeController.h"
#include "services/EventManager.h"

namespace Quillon::Extensions::PassiveIncome {

namespace {
constexpr const char *kPopup = "passiveIncome", *kOpenType = "requiredClick", *kLocation = "hospitaSwitchMap",
                     *kEntryPoint = "hospitaSwitchMapHospitalBuilding";
}

void PassiveIncomeEventModule::OnCreated() {
    using Switch = HospitalSwitchController;
    using Income = PassiveIncomeController;
    Switch::OnNeedPanel.Add(
        this, [](int) { EventManager::PopupOpenedEvent(kPopup, kOpenType, kLocation, kEntryPoint); });
    Switch::OnPanelDisabled.Add(this, [] { TellResult("close"); });
    Switch::OnMapClosed.Add(this, [] { TellResult("goHospital"); });
    Income::OnClaim.Add(this, [] { TellResult(Income::LastClaimWithGems() ? "claim_x2" : "auto_claim"); });
    Income::OnCurrencyChange.Add(this, [](const std::string& currency, int amount, int newTotal) {
        EventManager::MoneyTransactionEvent(currency, std::abs(amount), newTotal, "passiveIncome", "uiPanel");
    });
}

void PassiveIncomeEventModule::TellResult(std::string_view popupResult) {
    EventManager::OnEvent({"PopupAction",
                           {{"popupName", kPopup},
                            {"popupResult", popupResult},
                            {"popupOpenType", kOpenType},
                            {"popupLocation", kLocation},
                            {"entryPoint", kEntryPoint}}});
}

}  // namespace Quillon::Extensions::PassiveIncome
