// A hospital's level and stars.
#pragma once
#include "engine/Component.h"
#include "mechanics/RunningHospital.h"

// Buying things earns stars, and enough stars end a level.
class ProgressBase : public Component {
public:
    static constexpr int kOrder = -400;
    int currentLevel = 0;
    float currentStar = 0, targetStar = 0;
    bool LevelUpPanelFinished = true;  // false while a level-up runs

    virtual void AddStar(float value) {}
    virtual void LevelUpFinished() { LevelUpPanelFinished = true; }
    // True while every pad has to pause: a camera trip, a level-up or an open panel.
    virtual bool payingContinue() const { return !LevelUpPanelFinished; }

    void OnCreated() override { Hospital().Enter(*this); }
};
