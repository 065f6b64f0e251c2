#include "ghosthunt/LotteryWeeklyTimer.h"

#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/Text.h"
#include "engine/WallClock.h"
#include "engine/interface/Label.h"
#include "ghosthunt/LotteryTimerWeekly.h"

namespace {
constexpr const char *kOpeningMoment = "NextActiveTime", *kOpeningRuns = "NextActiveTimerRuns";
}

void LotteryWeeklyTimer::StartTimer() {
    const Date now = WallClock::LocalNow();
    const Date closed = LotteryTimerWeekly::GetNextResetTime(now, LotteryTimerWeekly::WeekdayOf(closedDay));
    nextActiveTime = DateOf(SecondsOf(closed) + SecondsOf(now) - SecondsOf(StartOfDay(now)) + kDaySeconds);
    timerActive = true;
    Store().SetText(kOpeningMoment, DateText(nextActiveTime));
    Store().SetInt(kOpeningRuns, 1);
}

void LotteryWeeklyTimer::OnStarted() {
    std::optional<Date> moment = ParseDate(Store().GetText(kOpeningMoment));
    if (!moment || timerActive) return;
    nextActiveTime = *moment;
    timerActive = Store().GetInt(kOpeningRuns) == 1;
}

void LotteryWeeklyTimer::OnFrame() {
    if (!timerActive) return;
    const int64_t left = SecondsOf(nextActiveTime) - SecondsOf(WallClock::LocalNow());
    if (left <= 0) return End();
    const TimeParts parts = CutTime(double(left));
    countdownText->SetText(
        Format("Kalan Süre: {0} Gün {1} Saat {2} Dakika", parts.days, parts.hours, parts.minutes));
}

void LotteryWeeklyTimer::End() {
    timerActive = false;
    countdownText->SetText("Sistem Kapalı");
    Log::Info("Timer sona erdi. Sistemi kapatabilirsiniz.");
    for (const char* key : {kOpeningMoment, kOpeningRuns}) Store().Delete(key);
}
