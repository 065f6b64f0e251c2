#include "porting/GameTimer.h"

#include "engine/Clock.h"
#include "engine/Report.h"

namespace Kx {

bool GameTimer::TimerInfo::Fire() {
    action();
    if (loops > 0) loops--;
    return !IsOver();
}

GameTimer::SecondsTimer GameTimer::AddTimer(float seconds, int loops, bool unscale, TimerAction act) {
    if (seconds <= 0 || !act) return nullptr;
    SecondsTimerInfo info{{loops, std::move(act)}, seconds, 0, unscale};
    return secondsTimers.emplace_back(std::make_shared<SecondsTimerInfo>(std::move(info)));
}

GameTimer::FrameTimer GameTimer::AddFrameTimer(int frames, int loops, TimerAction act) {
    if (frames < 1 || !act) return nullptr;
    FrameTimerInfo info{{loops, std::move(act)}, frames, 0};
    return frameTimers.emplace_back(std::make_shared<FrameTimerInfo>(std::move(info)));
}

GameTimer::WaitCondition GameTimer::WaitUtil(std::function<bool()> condition, TimerAction act) {
    WaitConditionInfo info{std::move(condition), std::move(act)};
    return waits.emplace_back(std::make_shared<WaitConditionInfo>(std::move(info)));
}

namespace {
// From the last to the first: what a callback adds has its first step in the next frame.
template <class List, class Step>
void StepAll(List& list, Step step) {
    for (size_t i = list.size(); i-- > 0;) {
        auto timer = list[i];  // the list may grow, and move, meanwhile
        if (!timer->IsOver()) step(*timer);
        if (timer->IsOver()) list.erase(list.begin() + long(i));
    }
}
}  // namespace

void GameTimer::onFrame(float deltaTime, float unscaledDeltaTime) {
    StepAll(secondsTimers, [&](SecondsTimerInfo& timer) {
        timer.secondsPassed += timer.unscale ? unscaledDeltaTime : deltaTime;
        if (timer.secondsPassed >= timer.seconds && timer.Fire()) timer.secondsPassed = 0;
    });
    StepAll(frameTimers, [](FrameTimerInfo& timer) {
        timer.framesPassed++;
        if (timer.framesPassed >= timer.frames && timer.Fire()) timer.framesPassed = 0;
    });
    StepAll(waits, [](WaitConditionInfo& wait) {
        if (!wait.condition()) return;
        if (wait.action) wait.action();
        wait.isDone = true;
    });
}

void GameTimer::OnFrame() {
    float seconds = float(Clock::Get().FrameSeconds()), realSeconds = float(Clock::Get().RealFrameSeconds());
    onFrame(seconds, realSeconds);
    OnMonoUpdate(seconds, realSeconds);
}

void GameTimer::Describe(Report& report) const {
    report("seconds", int(secondsTimers.size()))("frames", int(frameTimers.size()))("waits",
                                                                                    int(waits.size()));
}

}  // namespace Kx
