// The season's track of rewards, as pads, cards and prizes see it.
#pragma once
#include <string_view>

#include "engine/Component.h"

class SeasonTrack : public Component, public Single<SeasonTrack> {
public:
    bool activeHealingJourneyBool = false;  // false between two seasons
    int currentXP = 0;

    virtual void EarnXP(int count) = 0;
    virtual bool HasPrize() const = 0;  // that costs nothing
    virtual void AddXP(int count) = 0;  // points that have landed at the track's counter
    // Points that come with a purchase; none between two seasons.
    void EarnWith(std::string_view purchase, int points);

    void OnCreated() override { BecomeInstance(); }
};
