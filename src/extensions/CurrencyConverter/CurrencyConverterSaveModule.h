// The currency converter's keys in the profile.
#pragma once
#include "engine/Store.h"

namespace Quillon::Extensions::CurrencyConverter {

struct CurrencyConverterSaveModule {
    static constexpr const char *kUnlockedKey = "CurrencyConverterIsUnlocked",
                                *kSliderKey = "CurrencyConverterSliderTutorialDone";

    bool IsUnlocked() const { return Store().GetInt(kUnlockedKey) == 1; }
    void Unlock() const { Store().SetInt(kUnlockedKey, 1); }
    bool IsSliderTutorialDone() const { return Store().GetInt(kSliderKey) == 1; }
    void SetSliderTutorialDone() const { Store().SetInt(kSliderKey, 1); }
};

}  // namespace Quillon::Extensions::CurrencyConverter
