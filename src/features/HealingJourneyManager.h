// The season's track of rewards.
#pragma once
#include "engine/Component.h"

class HealingJourneyManager : public Component, public Single<HealingJourneyManager> {
public:
    bool activeHealingJourneyBool = false;
    int currentXP = 0;

    void OnCreated() override { BecomeInstance(); }
    void EarnXP(int count) {}
    void AddXP(int count) {}
    void FirstStartingHealingJourney() {}
};
