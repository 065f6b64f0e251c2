// Abilities that the player buys with tokens.
#pragma once
#include "engine/Component.h"

namespace Ability {
enum class AbilityType {
    Income,                // percent on top of the reception's payment
    StorageCapacity,       // more places in the hands
    MovementSpeed,         // percent
    CashRadius,            // percent
    TipEarnings,           // money on top of a tip
    DoctorNurseWorkSpeed,  // seconds less
    CleaningWorkRadius,    // percent
};
}

class AbilitiesManager : public Component, public Single<AbilitiesManager> {
public:
    void OnCreated() override { BecomeInstance(); }
    // Of the last level bought; 0 without one.
    static float GetAbilityValue(Ability::AbilityType type) { return 0; }
    void CheckForNotification() {}
};
