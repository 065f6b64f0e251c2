// A countdown that goes on while the game is closed: offers that last for some minutes, and the day of the
// shop. What is left and the moment of saving are stored under the timer's name.
#pragma once
#include <string>
#include <vector>

#include "engine/SceneObject.h"
#include "engine/interface/Label.h"

class InAppPurchaseTimeControl;

class CountDownTimer final : public Component {
public:
    enum class TimerType { Day, PopupSessionTimer, ProductCountdown };

    // ---- Set by the scene, or by the offer that makes it
    Ref<InAppPurchaseTimeControl> inAppPurchaseTimeControl;  // hears of the end
    bool dayCounter = false;                                 // its end counts a day
    TimerType type = TimerType::Day;
    float cooldownMinute = 0;
    std::string cooldownName;
    bool onlyStartCheck = false;  // doesn't count by itself
    bool startLoad = false;       // sets itself up when the scene starts
    std::vector<Ref<Label>> timerTexts;

    // ---- What it shows
    float cooldownDuration = 0, cooldownTimer = 0;  // seconds
    bool isCooldownActive = false;

    void SetCooldown();
    void LoadCooldown();
    void StartCooldown();
    void CompleteCooldown();

    void OnStarted() override;
    void OnFrame() override;
    void OnPhysicsStep() override { SetText(); }
    void OnPaused() override { SaveCooldown(); }
    void OnResumed() override { Reload(); }
    void OnFocusLost() override { SaveCooldown(); }
    void OnFocusGained() override { Reload(); }
    void OnQuitting() override { SaveCooldown(); }
    void Describe(Report& report) const override;

private:
    Routine SetUp();
    void SaveCooldown();
    void Reload() {
        if (!onlyStartCheck) LoadCooldown();
    }
    void SetText();
    void Punch();
    void CountDay();

    bool saveIsEnable = false;
    bool lastMinutes = false;    // its labels flash every ten seconds
    bool punching = false;       // has just flashed
    bool justIncreased = false;  // has just counted a day
};
