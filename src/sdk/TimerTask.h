// A coarse timer: the core manager gives a beat about every second, and tasks are due after a number of
// beats.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace Qz::Extend {

class TimerTask {
public:
    static constexpr int kForever = -1;
    using EndFunc = std::function<void(int timesLeft)>;

    // Called `rTimes` times, `golableTime` beats apart.
    static void AddTask(int golableTime, EndFunc endFunc, std::string target, int rTimes);
    static void RemoveTaskByTarget(std::string_view target);  // only the newest of that name
    static void HeartBeat();
    static int Count();
};

}  // namespace Qz::Extend
