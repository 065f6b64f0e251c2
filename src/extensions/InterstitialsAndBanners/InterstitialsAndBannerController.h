// When an advert may interrupt the player, and when it must not.
#pragma once
#include "engine/Event.h"

enum class EInterstitialLocation {
    NoInterstitialCall,
    PopupClose,
    CompletingActions,
    IdleState,
    UnlockAndUpgrades
};

enum class EInterstitialShowStatus {
    CanShow = 0,
    BlockedByCamera = 1,
    BlockedByEmergencyWave = 2,
    BlockedBySpending = 4,
    BlockedByScreen = 8,
    BlockedByRateUs = 16,
    BlockedBySkinTutorial = 32,
};

namespace Quillon::Extensions::InterstitialsAndBanners {

// Panels, trips and payments each add their own blockage and take it away again.
class InterstitialsAndBannerController {
public:
    static inline PerRun<int> blockages;  // bits of the status

    static void AddBlockage(EInterstitialShowStatus status) { blockages = blockages | int(status); }
    static void RemoveBlockage(EInterstitialShowStatus status, EInterstitialLocation location) {
        blockages = blockages & ~int(status);
        if (location != EInterstitialLocation::NoInterstitialCall) TriggerInterstitial(location);
    }
    static void TriggerInterstitial(EInterstitialLocation location) {}
};

}  // namespace Quillon::Extensions::InterstitialsAndBanners

using Quillon::Extensions::InterstitialsAndBanners::InterstitialsAndBannerController;
