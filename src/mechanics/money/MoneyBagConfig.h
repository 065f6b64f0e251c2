// How often bags of money may be had for a video, and what they give afterwards.
#pragma once
#include "engine/AssetField.h"

struct MoneyBagConfig {
    bool useWatchesLimit = true;             // videos for bags are limited
    int watchesLimit = 3;                    // so many in a period
    int watchesRefreshTimeInMinutes = 1440;  // its length
    // Once they are used up, a bag costs gems and holds more.
    float noWatchesCashMultiplier = 1.5f;
    int noWatchesGemPrice = 3;

    static std::span<const AssetField> Fields() {
        static constexpr AssetField fields[] = {
            Field<&MoneyBagConfig::useWatchesLimit>, Field<&MoneyBagConfig::watchesLimit>,
            Field<&MoneyBagConfig::watchesRefreshTimeInMinutes>,
            Field<&MoneyBagConfig::noWatchesCashMultiplier>, Field<&MoneyBagConfig::noWatchesGemPrice>};
        return fields;
    }
};
