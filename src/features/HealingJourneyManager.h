// The season's track of rewards.
#pragma once
#include <string_view>

#include "engine/Component.h"

class HealingJourneyManager : public Component, public Single<HealingJourneyManager> {
public:
    bool activeHealingJourneyBool = false;
    int currentXP = 0;

    void OnCreated() override { BecomeInstance(); }
    void EarnXP(int count) {}
    // Points that come with a purchase; none between two seasons.
    void EarnWith(std::string_view purchase, int points);
    void AddXP(int count) {}
    void FirstStartingHealingJourney() {}
};
