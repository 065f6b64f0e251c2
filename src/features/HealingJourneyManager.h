// The season's track of rewards.
#pragma once
#include "engine/Component.h"

class HealingJourneyManager : public Component, public Single<HealingJourneyManager> {
public:
    bool activeHealingJourneyBool = false;
    bool openPanel = false;  // its panel covers the screen
    int currentXP = 0;

    void OnCreated() override { BecomeInstance(); }
    void EarnXP(int count) {}
    void AddXP(int count) {}
    void FirstStartingHealingJourney() {}
};
