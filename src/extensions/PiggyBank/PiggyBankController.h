// Gems saved up while the player builds.
#pragma once
#include <string>
#include <string_view>

#include "engine/Event.h"
#include "services/InterstitialsAndBannerController.h"

namespace Quillon::Extensions::PiggyBank {

struct PiggyBankSettings {
    int unlockAtRoomUpgradeId = -1, unlockAtRoomUpgradeLevel = 0;  // -1: never
    int unlockAtZone = 0, unlockAtRoomUnlock = -1;
};

// Fills with every purchase; what is in it can be had for a few videos.
class PiggyBankController {
public:
    static inline PiggyBankSettings Config;
    static inline Event<float> OnPurchased;
    static inline Event<std::string> OnPopupOpened;
    static inline Event<> OnPopupClosed;
    static inline Event<float, std::string> OnProgressed;

    static void PopupOpened(const std::string& bankId) {
        InterstitialsAndBannerController::AddBlockage(EInterstitialShowStatus::BlockedByScreen);
        OnPopupOpened(bankId);
    }
    static void PopupClosed() {
        InterstitialsAndBannerController::RemoveBlockage(EInterstitialShowStatus::BlockedByScreen,
                                                         EInterstitialLocation::NoInterstitialCall);
        OnPopupClosed();
    }

    static void SessionStart() {}
    static void Begin() {}
    static void Add(std::string_view spotId) {}
    static std::string CurrentId() { return {}; }
};

}  // namespace Quillon::Extensions::PiggyBank

using Quillon::Extensions::PiggyBank::PiggyBankController;
