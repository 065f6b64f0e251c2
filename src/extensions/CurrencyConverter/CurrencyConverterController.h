// Changes what older hospitals hold into the present hospital's money.
#pragma once
#include <string>

#include "extensions/CurrencyConverter/CurrencyConverterConfig.h"
#include "extensions/CurrencyConverter/CurrencyConverterSaveModule.h"
#include "services/KitFeature.h"

namespace Quillon::Extensions::CurrencyConverter {

// The further back a hospital lies, the less its money is worth. For some gems the player gets twice as much.
class CurrencyConverterController final
    : public KitFeature<CurrencyConverterConfig, CurrencyConverterSaveModule> {
public:
    // ---- What happened
    static inline Event<> OnNeedPanel, OnPanelDisabled;
    static inline Event<bool> OnConvertHappen;  // with gems?
    // The currency ("Money1" for the first hospital's, or "Gem"), the change and the new balance.
    static inline Event<const std::string&, int, int> OnCurrencyChange;

    // ---- What can be asked
    static bool IsUnlocked() { return Stored().IsUnlocked(); }
    static bool IsPanelOpen() { return isPanelOpen; }
    static bool IsPanelOpenedWithAtm() { return isPanelOpenedWithAtm; }  // else with a button
    static double RatioBetween(int hospitals);                           // so many steps apart
    struct Exchange {
        int used = 0, converted = 0;
    };
    static Exchange ExchangeOf(int money, float share, int hospitals);  // a started coin counts as a whole

    // ---- What it does
    static void OpenPanel(bool withAtm);
    static void HandlePanelDisable();
    // False: nothing was changed.
    static bool HandleTransactions(bool withGem, int oldHospitalIndex, Exchange exchange, int priceAsGems);

    void OnCreated() override;
    void Describe(Report& report) const override;

private:
    static void UpdateIsActive(int hospitalIndex);

    static inline PerRun<bool> isPanelOpen, isPanelOpenedWithAtm;
};

}  // namespace Quillon::Extensions::CurrencyConverter

using Quillon::Extensions::CurrencyConverter::CurrencyConverterController;
