// The banks that follow one another, and what falls into them.
#pragma once
#include <string>
#include <vector>

#include "engine/AssetField.h"

namespace Quillon::Extensions::PiggyBank {

struct PiggyBankConfig {
    std::string id;  // what the statistics call it
    int capacity = 50;
    int earlyUnlockAmount = 0;  // enough gems to open it; 0: only a full one opens
    int durationInMinutes = 1440;
    std::string inAppProductId, inAppProductIdDiscounted;  // where it is sold; the second in its last chance

    static std::span<const AssetField> Fields();
};

struct PiggyBanksConfig {
    static constexpr const char* kName = "PiggyBanksConfig";

    int cooldownInMinutes = 0;  // from one bank to the next; below 0: none
    bool autoStartNextOfferOnEnded = false;
    bool allowLastChance = false;  // for a bank that could be opened when its time is over

    // ---- Gems for what is bought or raised, by the same places of both lists
    std::vector<std::string> collectionSpotsIds;
    std::vector<float> collectionSpotsAmounts;

    // ---- What brings the first bank
    int unlockAtZone = -1;                                        // 0 or less: never
    int unlockAtRoomUnlock = -1;                                  // -1: never
    int unlockAtRoomUpgradeId = 8, unlockAtRoomUpgradeLevel = 3;  // -1: never
    float unlockInstantGrant = 5;

    // ---- When its window opens by itself
    bool autoOpenPopupOnBecameReady = false, autoOpenPopupOnBecameFull = false;
    bool autoOpenPopupOnTimeLeft = false;  // at the start of the game
    int autoOpenPopupTimeLeftInMinutes = 0;
    float popupShowDelay = 2;  // seconds without anything else going on

    // With {EarlyUnlockAmount}, {CurrentAmount} and {Capacity}.
    std::string descriptionNotReady, descriptionReady, descriptionFull, descriptionLastChance;

    float GetAmountInSpot(std::string_view spotId) const;  // 0 where nothing falls in

    static std::span<const AssetField> Fields();
};

}  // namespace Quillon::Extensions::PiggyBank
