// Abilities that the player buys with tokens.
#pragma once
#include "engine/Component.h"
#include "mechanics/AbilityValues.h"
#include "mechanics/WalletBase.h"

class AbilitiesManager : public Component, public Single<AbilitiesManager> {
public:
    void OnCreated() override {
        BecomeInstance();
        WalletBase::OnBalanceChanged.Add(this, [this](Currency currency) {
            if (currency == Currency::Tokens) CheckForNotification();
        });
    }
    // Of the last level bought; 0 without one.
    static float GetAbilityValue(Ability::AbilityType type) { return Ability::ValueOf(type); }
    void CheckForNotification() {}
};
