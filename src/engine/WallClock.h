// The clock and calendar of the world outside. Offers, daily quests and gifts go by it.
#pragma once
#include <cstdint>
#include <optional>

#include "engine/Date.h"

class WallClock {
public:
    static int64_t UnixSeconds();
    static Date LocalNow() { return ToLocal(UnixSeconds()); }
    static Date ToLocal(int64_t unixSeconds);
    static int64_t FromLocal(const Date& date);

    // For tests and headless runs: it is this moment, and from here on time passes with the frames.
    static void Set(int64_t unixSeconds);
    static void SetZone(int secondsEastOfGreenwich) { zone = secondsEastOfGreenwich; }
    static void FollowDevice();  // as at the start of the game

private:
    static inline std::optional<double> start;  // when the game's real time was 0; none: the device's clock
    static inline std::optional<int> zone;      // none: the device's own
};
