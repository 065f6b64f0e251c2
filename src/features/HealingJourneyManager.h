// The season's track of rewards.
#pragma once
#include "mechanics/SeasonTrack.h"

class HealingJourneyManager : public SeasonTrack, public Single<HealingJourneyManager> {
public:
    using Single<HealingJourneyManager>::Instance;

    void OnCreated() override {
        SeasonTrack::OnCreated();
        Single<HealingJourneyManager>::BecomeInstance();
    }
    void EarnXP(int count) override {}
    void AddXP(int count) override {}
    void FirstStartingHealingJourney() {}
};
