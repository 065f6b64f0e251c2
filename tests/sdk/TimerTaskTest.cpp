#include <fmt/format.h>

#include "Stage.h"
#include "sdk/TimerTask.h"

using Qz::Extend::TimerTask;

TEST_CASE("timer tasks are called at their beats") {
    const struct {
        const char* story;
        int every, times, beats;
        const char* calls;  // beat and calls that are left
        int left;           // tasks
    } cases[] = {
        {"once, and gone a round later", 3, 1, 5, "3:0 ", 1},
        {"gone", 3, 1, 6, "3:0 ", 0},
        {"three times", 1, 3, 4, "1:2 2:1 3:0 ", 0},
        {"for ever", 2, -1, 6, "2:-1 4:-1 6:-1 ", 1},
        {"never", 1, 0, 1, "", 0},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        std::string calls;
        int beat = 1;
        TimerTask::AddTask(
            c.every, [&](int left) { calls += fmt::format("{}:{} ", beat, left); }, "t", c.times);
        for (; beat <= c.beats; beat++) TimerTask::HeartBeat();
        CHECK(calls == c.calls);
        CHECK(TimerTask::Count() == c.left);
    }
}

TEST_CASE("of two timer tasks with one name the newer goes first, even from inside a beat") {
    Stage stage;
    std::string calls;
    TimerTask::AddTask(1, [&](int) { calls += "old "; }, "t", -1);
    TimerTask::AddTask(1, [&](int) { calls += "new ", TimerTask::RemoveTaskByTarget("t"); }, "t", -1);
    TimerTask::HeartBeat();
    TimerTask::HeartBeat();
    CHECK(calls == "new old old ");
}
