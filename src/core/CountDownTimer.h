// The countdown of an offer that lasts for some minutes, or of the shop's day. Its owner hears of the end.
#pragma once
#include "services/SavedCountdown.h"

class InAppPurchaseTimeControl;

class CountDownTimer final : public SavedCountdown {
public:
    enum class TimerType { Day, PopupSessionTimer, ProductCountdown };

    // ---- Set by the scene, or by the offer that makes it
    Ref<InAppPurchaseTimeControl> inAppPurchaseTimeControl;
    TimerType type = TimerType::Day;
    float cooldownMinute = 0;
    bool dayCounter = false;  // its end counts a day
    bool startLoad = false;   // sets itself up when the scene starts

    float cooldownDuration = 0;  // seconds

    void SetCooldown();
    void LoadCooldown() override;
    void CompleteCooldown() override;

    void OnStarted() override;

private:
    Routine SetUp();
    float WholeSeconds() const override { return cooldownDuration; }
    void Reload() override {
        if (!onlyStartCheck) LoadCooldown();
    }
    void SetText() override;
    void Punch();
    void CountDay();

    bool lastMinutes = false;    // its labels flash every ten seconds
    bool punching = false;       // has just flashed
    bool justIncreased = false;  // has just counted a day
};
