// The clock of the season.
#pragma once
#include "engine/SceneObject.h"

class Label;

// A season lasts 999 days, also while the game is closed. Then the track begins anew after a day's rest.
class HealingJourneyTimer final : public Component, public Single<HealingJourneyTimer> {
public:
    Ref<Label> timerText, buttonText;

    void StartHJ();  // the very first season
    double SecondsLeft() const;

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override;
    void OnPaused() override { SaveTimer(); }
    void OnResumed() override;
    void OnQuitting() override { SaveTimer(); }
    void Describe(Report& report) const override;

private:
    void TimerStart();
    void LoadTimer();
    void SaveTimer() const;
    void TimerComplete();
    void CheckDelayedCall();
    void StartTimer(double seconds);
    Routine CountDown();
    void UpdateTimerText() const;

    bool isTimerActive = false;
    double endsAt = 0;  // in game time
    RunningRoutine counting;
};
