// The first start of each day opens special offers for four hours.
#pragma once
#include <chrono>
#include <cstdint>

#include "engine/Event.h"

namespace Kx {

class TimedActivity {
public:
    static constexpr int ActivityDurationHours = 4;

    static void CheckAndHandleActivity();
    static std::chrono::seconds DisplayCountdown();  // below 0: over, or none is known
    static bool IsActivityActive() { return isActivityActive; }

private:
    static void StartNewActivity(int64_t now);

    static inline PerRun<bool> isActivityActive;
    static inline PerRun<int64_t> activityEndTime;
};

}  // namespace Kx
