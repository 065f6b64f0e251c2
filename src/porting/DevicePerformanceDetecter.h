// Grades the device, once in the life of an installation: eleven frames draw a ball as often as they find
// time for.
#pragma once
#include <functional>

#include "engine/Event.h"
#include "porting/SingletonComponent.h"

namespace Kx {

class DevicePerformanceDetecter final : public SingletonComponent<DevicePerformanceDetecter> {
public:
    static constexpr const char* kName = "Kx.DevicePerformanceDetecter";
    using Callback = std::function<void()>;

    // Calls back once the grade is known; at once if it already is. Without a picture it never is.
    static void StartDetect(Callback onDetected = {});
    void StartDetectPerformance(Callback onDetected = {});

    static inline PerRun<bool> IsDetected, IsLowQuality;
    static void GetIsDetected();  // from the profile
    static void GetIsLowQuality();
    static void SetIsDetected();
    static void SetIsLowQuality(bool isLow);

    // Draws the ball so many times and tells the milliseconds; a test puts a machine of its own here.
    using Drawing = std::function<double(int times)>;
    static inline PerRun<Drawing> drawing;

private:
    Routine Detect();
    Routine TellWhenDetected(Callback onDetected);
    void MeasureFrame(const Drawing& draw);

    float TestScore = 0;  // drawings a millisecond
    int _TotalDrawTimes = 0;
    int64_t _TotalDrawMilliseconds = 0;
    RunningRoutine detecting;
};

}  // namespace Kx
