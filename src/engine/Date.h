// Calendar dates and how they are written. A moment is a number of Unix seconds; a date is what a calendar
// and a clock on some wall show then.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

struct Date {
    int year = 1, month = 1, day = 1;
    int hour = 0, minute = 0, second = 0;

    int Weekday() const;  // 0: Sunday
    bool operator==(const Date&) const = default;
};

// As if the date were UTC. Differences between two dates of one zone come from here too.
int64_t SecondsOf(const Date& date);
Date DateOf(int64_t unixSeconds);

inline constexpr int64_t kDaySeconds = 24 * 60 * 60;
inline Date StartOfDay(const Date& date) { return {date.year, date.month, date.day}; }
// By the calendar: on some days midnight is an hour later than usual.
inline Date NextMidnight(const Date& date) { return DateOf(SecondsOf(StartOfDay(date)) + kDaySeconds); }

// Steps of 100 nanoseconds since the year 1, the form of stored moments.
inline constexpr int64_t kTicksPerSecond = 10'000'000;
inline constexpr int64_t kUnixEpochTicks = 62'135'596'800 * kTicksPerSecond;
inline int64_t TicksOf(int64_t unixSeconds) { return kUnixEpochTicks + unixSeconds * kTicksPerSecond; }
inline int64_t SecondsOfTicks(int64_t ticks) { return (ticks - kUnixEpochTicks) / kTicksPerSecond; }

// "03/15/2026 14:05:09"
std::string DateText(const Date& date);
std::optional<Date> ParseDate(std::string_view text);

// "Sun, 15 Mar 2026 14:05:09 GMT", the date line of a web server, or with an offset: "+0800", "+08:00".
std::optional<int64_t> ParseWebDate(std::string_view text);
