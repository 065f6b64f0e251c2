#include "porting/TimedActivity.h"

#include "engine/Log.h"
#include "engine/Store.h"
#include "porting/NetworkTime.h"

namespace Kx {

namespace {
constexpr const char* ActivityStartTimeKey = "ActivityStartTime";
constexpr const char* ActivityStartDateKey = "ActivityStartDate";
constexpr const char* ActivityIsActiveKey = "ActivityIsActive";
constexpr int64_t kDuration = TimedActivity::ActivityDurationHours * 3600;  // seconds

int64_t SavedTime(const char* key) { return SecondsOf(ParseDate(Store().GetText(key)).value_or(Date())); }
}  // namespace

// Times are local clock readings, so that a day begins at the player's midnight.
void TimedActivity::CheckAndHandleActivity() {
    const Date now = NetworkTime::GetTimeNow(), today = NetworkTime::GetTimeToday();
    if (SavedTime(ActivityStartDateKey) != SecondsOf(today)) {
        Log::Info("日期不同，开始新活动");
        StartNewActivity(SecondsOf(now));
    } else {
        isActivityActive = Store().GetInt(ActivityIsActiveKey) == 1;
        if (isActivityActive) activityEndTime = SavedTime(ActivityStartTimeKey) + kDuration;
        if (isActivityActive && SecondsOf(now) >= activityEndTime) {
            isActivityActive = false;
            Store().SetInt(ActivityIsActiveKey, 0);
        }
    }
    Log::Info("活动是否进行: {}", bool(isActivityActive));
    if (isActivityActive) Log::Info("活动结束时间: {}", DateText(DateOf(activityEndTime)));
}

void TimedActivity::StartNewActivity(int64_t now) {
    const Date start = DateOf(now);
    isActivityActive = true;
    activityEndTime = now + kDuration;
    Store().SetText(ActivityStartTimeKey, DateText(start));
    Store().SetText(ActivityStartDateKey, DateText(StartOfDay(start)));
    Store().SetInt(ActivityIsActiveKey, 1);
}

std::chrono::seconds TimedActivity::DisplayCountdown() {
    return std::chrono::seconds(activityEndTime - SecondsOf(NetworkTime::GetTimeNow()));
}

}  // namespace Kx
