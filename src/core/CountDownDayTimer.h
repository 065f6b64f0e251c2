// Counts down to the next midnight of the player's own calendar: the day of the daily offers.
#pragma once
#include "engine/Event.h"
#include "services/SavedCountdown.h"

class CountDownDayTimer final : public SavedCountdown {
public:
    enum class TimerType { DailyOffers, StarterPackPopup };

    TimerType type = TimerType::DailyOffers;
    Event<TimerType> timerCompleteEvent;

    void LoadCooldown() override;
    void CompleteCooldown() override;

    void OnStarted() override;

private:
    float WholeSeconds() const override { return TimeUntilMidnightLocal(); }
    bool IsOver() const override { return cooldownTimer <= 0 || IsResetTime(); }
    void SetText() override { ShowOnLabels(TimeText(0)); }
    static float TimeUntilMidnightLocal();
    static bool IsResetTime();
};
