// Calls back after some seconds, after some frames, or once something has become true: for code that has no
// scene object, and so no routine, of its own.
#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/Event.h"
#include "porting/SingletonComponent.h"

namespace Kx {

// A callback that knows its copies: a timer is found again by what it calls.
class TimerAction {
public:
    TimerAction() = default;
    template <class Call>
        requires(std::is_invocable_v<Call> && !std::is_same_v<std::remove_cvref_t<Call>, TimerAction>)
    TimerAction(Call call) : call(std::make_shared<std::function<void()>>(std::move(call))) {}

    explicit operator bool() const { return call && *call; }
    void operator()() const { (*call)(); }
    bool operator==(const TimerAction& other) const {
        return call == other.call || (Function() && Function() == other.Function());
    }

private:
    using Plain = void (*)();
    Plain Function() const {
        Plain* function = call ? call->target<Plain>() : nullptr;
        return function ? *function : nullptr;
    }

    std::shared_ptr<std::function<void()>> call;
};

class GameTimer final : public SingletonComponent<GameTimer> {
public:
    static constexpr const char* kName = "Kx.GameTimer";

    struct TimerInfo {
        int loops = 1;  // still to come; below 0: without end
        TimerAction action;
        bool IsOver() const { return loops == 0; }
        void Cancel() { loops = 0; }
        bool Fire();  // true: another round follows
    };
    struct SecondsTimerInfo : TimerInfo {
        float seconds = 0, secondsPassed = 0;
        bool unscale = false;  // real seconds
    };
    struct FrameTimerInfo : TimerInfo {
        int frames = 1, framesPassed = 0;
    };
    struct WaitConditionInfo {
        std::function<bool()> condition;
        TimerAction action;
        bool isDone = false;
        bool IsOver() const { return isDone; }
        void Cancel() { isDone = true; }
    };
    template <class Info>
    using Timer = std::shared_ptr<Info>;
    using SecondsTimer = Timer<SecondsTimerInfo>;
    using FrameTimer = Timer<FrameTimerInfo>;
    using WaitCondition = Timer<WaitConditionInfo>;

    // ---- Seconds of the game, or real ones. None when there is no time to wait or nothing to call.
    SecondsTimer AddTimer(float seconds, TimerAction act) { return AddTimer(seconds, 1, false, act); }
    SecondsTimer AddTimer(float seconds, int loops, TimerAction act) {
        return AddTimer(seconds, loops, false, act);
    }
    SecondsTimer AddUnscaleTimer(float seconds, TimerAction act) { return AddTimer(seconds, 1, true, act); }
    SecondsTimer AddUnscaleTimer(float seconds, int loops, TimerAction act) {
        return AddTimer(seconds, loops, true, act);
    }
    SecondsTimer AddTimer(float seconds, int loops, bool unscale, TimerAction act);
    void RemoveTimer(const TimerAction& act) { RemoveAll(secondsTimers, act); }
    void RemoveTimer(const SecondsTimer& timerInfo) { Remove(timerInfo); }

    // ---- Frames
    FrameTimer AddFrameTimer(TimerAction act) { return AddFrameTimer(1, 1, act); }
    FrameTimer AddFrameTimer(int frames, TimerAction act) { return AddFrameTimer(frames, 1, act); }
    FrameTimer AddFrameTimer(int frames, int loops, TimerAction act);
    void RemoveFrameTimer(const TimerAction& act) { RemoveAll(frameTimers, act); }
    void RemoveFrameTimer(const FrameTimer& timerInfo) { Remove(timerInfo); }

    // ---- Conditions
    WaitCondition WaitUtil(std::function<bool()> condition, TimerAction act);
    void RemoveWaitUtil(const TimerAction& act) { RemoveAll(waits, act); }
    void RemoveWaitUtil(const WaitCondition& wait) { Remove(wait); }

    Event<float, float> OnMonoUpdate;  // the frame's seconds, in the game and real

    void OnFrame() override;
    void onFrame(float deltaTime, float unscaledDeltaTime);
    void Describe(Report& report) const override;

private:
    template <class Info>
    using List = std::vector<Timer<Info>>;

    // A removed timer is only marked, so a callback may remove any of them: the next frame drops it.
    template <class Info>
    static void Remove(const Timer<Info>& timer) {
        if (timer) timer->Cancel();
    }
    template <class Info>
    static void RemoveAll(const List<Info>& list, const TimerAction& act) {
        for (const Timer<Info>& timer : list)
            if (timer->action == act) timer->Cancel();
    }

    List<SecondsTimerInfo> secondsTimers;
    List<FrameTimerInfo> frameTimers;
    List<WaitConditionInfo> waits;
};

}  // namespace Kx
