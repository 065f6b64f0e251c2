#include "extensions/CurrencyConverter/CurrencyConverterEventModule.h"

#include <cstdlib>

#include "extensions/CurrencyConverter/CurrencyConverterController.h"
#include "services/EventManager.h"

namespace Quillon::Extensions::CurrencyConverter {

namespace {
using Converter = CurrencyConverterController;
constexpr const char* kName = "currencyConverter";

struct WayIn {
    const char *openType, *location, *entryPoint;
};
WayIn HowOpened() {
    return Converter::IsPanelOpenedWithAtm() ? WayIn{"atmCollider", "atmMachine", "automatic"}
                                             : WayIn{"requiredClick", "atmButtonBottomLeft", "mainUI"};
}

void TellResult() {
    WayIn way = HowOpened();
    EventManager::OnEvent({"PopupAction",
                           {{"popupName", kName},
                            {"popupResult", "convert"},
                            {"popupOpenType", way.openType},
                            {"popupLocation", way.location},
                            {"entryPoint", way.entryPoint}}});
}
}  // namespace

void CurrencyConverterEventModule::OnCreated() {
    Converter::OnNeedPanel.Add(this, [] {
        WayIn way = HowOpened();
        EventManager::PopupOpenedEvent(kName, way.openType, way.location, way.entryPoint);
    });
    Converter::OnPanelDisabled.Add(this, TellResult);
    Converter::OnConvertHappen.Add(this, [](bool) { TellResult(); });
    Converter::OnCurrencyChange.Add(this, [](const std::string& currency, int amount, int newTotal) {
        if (amount == 0) return;
        EventManager::MoneyTransactionEvent(currency, std::abs(amount), newTotal, kName,
                                            "currencyConverterUI");
    });
}

}  // namespace Quillon::Extensions::CurrencyConverter
