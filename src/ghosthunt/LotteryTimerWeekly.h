// The calendar of the ghost hunt.
#pragma once
#include <string>
#include <string_view>

#include "engine/Component.h"
#include "engine/Date.h"

// Each week the event ends at the midnight with which the closed day begins. It stays closed until the game
// is opened on another day; then a new week runs. What is stored is only the moment of the next end, so a
// player may be away for weeks.
class LotteryTimerWeekly final : public Component {
public:
    std::string closedDay = "Monday";

    static bool WasStarted();
    void StartTimer();  // for good: from now on there is an event each week

    // The next start of that weekday, 0 to 6 from Sunday on. Today counts: then it is the midnight just past.
    static Date GetNextResetTime(const Date& now, int targetDay);
    static int WeekdayOf(std::string_view name);

    void OnStarted() override;
    void OnPaused() override { KeepState(); }
    void OnQuitting() override { KeepState(); }
    void Describe(Report& report) const override;

private:
    int ClosedWeekday() const { return WeekdayOf(closedDay); }
    bool IsClosedToday() const;
    Date NextEnd() const;
    void LoadTimerState();
    void Begin();  // or go on
    void SaveTimerState() const;
    void KeepState() const;
    void UpdateTimer();
    void ResetTimer();
    void LotteryMode(int mode) const;

    Date nextResetTime;
    bool timerActive = false;
    std::string shown;
    int64_t shownMinute = -1;
};

// Where it stands the event begins, once a profile: as soon as it is seen for the first time.
class LotteryActiveTrigger final : public Component {
public:
    Ref<LotteryTimerWeekly> lotteryTimerWeekly;

    void OnStarted() override;
};
