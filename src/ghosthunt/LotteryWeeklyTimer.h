// Counts down to the day after the next closed one, for those who try out the event.
#pragma once
#include <string>

#include "engine/Component.h"
#include "engine/Date.h"

class Label;

// It opens and closes nothing. `StartTimer` belongs on a button.
class LotteryWeeklyTimer final : public Component {
public:
    Ref<Label> countdownText;
    std::string closedDay = "Monday";

    void StartTimer();

    void OnStarted() override;
    void OnFrame() override;

private:
    void End();

    Date nextActiveTime;
    bool timerActive = false;
};
