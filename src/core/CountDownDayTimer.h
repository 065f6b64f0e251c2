// Counts down to the next midnight of the player's own calendar: the day of the daily offers.
#pragma once
#include <string>
#include <vector>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "engine/interface/Label.h"

class CountDownDayTimer final : public Component {
public:
    enum class TimerType { DailyOffers, StarterPackPopup };

    TimerType type = TimerType::DailyOffers;
    std::string cooldownName;
    bool onlyStartCheck = false;  // doesn't count by itself
    std::vector<Ref<Label>> timerTexts;

    float cooldownTimer = 0;  // seconds
    bool isCooldownActive = false;
    Event<TimerType> timerCompleteEvent;

    void StartCooldown();
    void CompleteCooldown();

    void OnStarted() override;
    void OnFrame() override;
    void OnPhysicsStep() override { SetText(); }
    void OnPaused() override { SaveCooldown(); }
    void OnResumed() override { LoadCooldown(); }
    void OnFocusLost() override { SaveCooldown(); }
    void OnFocusGained() override { LoadCooldown(); }
    void OnQuitting() override { SaveCooldown(); }
    void Describe(Report& report) const override;

private:
    void LoadCooldown();
    void SaveCooldown();
    void SetText();
    static float TimeUntilMidnightLocal();
    static bool IsResetTime();

    bool saveIsEnable = false;
};
