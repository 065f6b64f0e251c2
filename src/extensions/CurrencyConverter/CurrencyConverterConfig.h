// The value of one hospital's money in the next.
#pragma once
#include "engine/AssetField.h"

namespace Quillon::Extensions::CurrencyConverter {

struct CurrencyConverterConfig {
    static constexpr const char* kName = "CurrencyConverterConfig";

    float currencyMultiplierBetweenHospitals = 100;  // so much of the old money for one of the new
    int defaultGemPrice = 10;                        // of twice as much

    // ---- It comes in this hospital, once an older one holds enough
    int unlockedHospitalIndex = 1;
    int minimumOldHospitalMoneyToUnlock = 500;

    float playerInDuration = 1;  // seconds before the cash machine

    // ---- The first time the slider moves by itself
    float sliderTutorialAnimationDuration = 1.5f, sliderTutorialAnimationStartPercent = 0.2f;

    static std::span<const AssetField> Fields();
};

}  // namespace Quillon::Extensions::CurrencyConverter
