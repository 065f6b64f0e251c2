#include "engine/WallClock.h"

#include <cmath>
#include <ctime>

#include "engine/Clock.h"

int64_t WallClock::UnixSeconds() {
    return start ? int64_t(std::floor(*start + Clock::Get().RealSeconds())) : int64_t(std::time(nullptr));
}

void WallClock::Set(int64_t unixSeconds) { start = double(unixSeconds) - Clock::Get().RealSeconds(); }

Date WallClock::ToLocal(int64_t unixSeconds) {
    if (zone) return DateOf(unixSeconds + *zone);
    std::time_t moment = unixSeconds;
    std::tm local{};
    localtime_r(&moment, &local);
    return DateOf(unixSeconds + local.tm_gmtoff);
}

int64_t WallClock::FromLocal(const Date& date) {
    if (zone) return SecondsOf(date) - *zone;
    std::tm local{};
    local.tm_year = date.year - 1900;
    local.tm_mon = date.month - 1;
    local.tm_mday = date.day;
    local.tm_hour = date.hour;
    local.tm_min = date.minute;
    local.tm_sec = date.second;
    local.tm_isdst = -1;
    return int64_t(std::mktime(&local));
}

void WallClock::FollowDevice() {
    start.reset();
    zone.reset();
}
