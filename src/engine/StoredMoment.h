// Moments as a profile keeps them: in 32 bits, those from 2038 on as negative numbers.
#pragma once
#include "engine/WallClock.h"

inline int MomentToStore(int secondsFromNow = 0) {
    return int32_t(WallClock::UnixSeconds() + secondsFromNow);
}
// Below 0: it lies ahead, or the clock was set back.
inline int64_t SecondsSince(int storedMoment) { return int32_t(WallClock::UnixSeconds() - storedMoment); }
