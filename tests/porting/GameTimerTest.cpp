#include "../engine/Stage.h"
#include "porting/GameTimer.h"

using Kx::GameTimer;

namespace {
int calls;
void Call() { calls++; }

struct Timers : Stage {
    GameTimer& timer = *GameTimer::Instance();
    Timers() { calls = 0; }
};
}  // namespace

TEST_CASE("timers call as often as they should") {
    const struct {
        const char* story;
        bool (*add)(GameTimer&);    // whether there is one
        int callsSoon, callsLater;  // after a frame, and after 3.2 seconds
    } cases[] = {
        {"once", [](GameTimer& t) { return bool(t.AddTimer(1.5f, Call)); }, 0, 1},
        {"twice", [](GameTimer& t) { return bool(t.AddTimer(1, 2, Call)); }, 0, 2},
        {"without end", [](GameTimer& t) { return bool(t.AddTimer(1, -1, Call)); }, 0, 3},
        {"the next frame", [](GameTimer& t) { return bool(t.AddFrameTimer(Call)); }, 1, 1},
        {"every 60 frames", [](GameTimer& t) { return bool(t.AddFrameTimer(60, -1, Call)); }, 0, 3},
        {"what is true already", [](GameTimer& t) { return bool(t.WaitUtil([] { return true; }, Call)); }, 1,
         1},
        {"what becomes true",
         [](GameTimer& t) { return bool(t.WaitUtil([] { return Clock::Get().GameSeconds() > 2; }, Call)); },
         0, 1},
        {"no time", [](GameTimer& t) { return bool(t.AddTimer(0, Call)); }, 0, 0},
        {"no frames", [](GameTimer& t) { return bool(t.AddFrameTimer(0, 1, Call)); }, 0, 0},
        {"nothing to call", [](GameTimer& t) { return bool(t.AddTimer(1, {})); }, 0, 0},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Timers timers;
        CHECK(c.add(timers.timer) == (c.callsLater > 0));
        Stage::Frame();
        CHECK(calls == c.callsSoon);
        Stage::Wait(3.2);
        CHECK(calls == c.callsLater);
    }
}

TEST_CASE("real seconds pass while the game stands") {
    Timers timers;
    Clock::Get().SetScale(0);
    timers.timer.AddTimer(1, Call);
    Stage::Wait(0);
    for (int frame = 0; frame < 90; frame++) Stage::Frame();
    CHECK(calls == 0);
    timers.timer.AddUnscaleTimer(1, Call);
    for (int frame = 0; frame < 90; frame++) Stage::Frame();
    CHECK(calls == 1);
}

TEST_CASE("a timer may be removed by what it calls, also from inside a callback") {
    Timers timers;
    GameTimer& timer = timers.timer;
    timer.AddTimer(1, -1, Call), timer.AddFrameTimer(1, -1, Call);
    auto handle = timer.AddTimer(1, -1, [] { calls += 100; });
    Kx::TimerAction removeAll([&] {
        timer.RemoveTimer(Call), timer.RemoveFrameTimer(Call), timer.RemoveTimer(handle);
        timer.AddFrameTimer([] { calls += 10; });
    });
    timer.AddFrameTimer(removeAll);
    Stage::Wait(3);
    CHECK(calls == 10);
}
