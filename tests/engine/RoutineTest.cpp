#include "Stage.h"
#include "engine/Tween.h"

namespace {
struct Nurse : Component {
    std::string diary;
    bool isCalled = false;
    int turn = 0;

    void Note(const char* what) { diary += std::string(what) + " "; }

    Routine Walk(double seconds) {
        Note("walk");
        co_await Seconds(seconds);
        Note("there");
    }
    Routine Day() {
        Note("up");
        co_await Walk(0.5);
        co_await Until([this] { return isCalled; });
        Note("called");
    }
    Routine HideMyself() {
        co_await Seconds(0.1);
        Object().Hide();
        Note("still here");
        Run(Never());  // hidden: doesn't start
        co_await NextFrame();
        Note("too late");
    }
    Routine Never() {
        Note("never");
        co_return;
    }
    Routine StopAndGoOn() {
        co_await NextFrame();
        StopRoutines();
        Run(Walk(0.1));  // begun after the stop, so it lives
        Note("on");
        co_await NextFrame();
        Note("too late");
    }
    Routine RemoveMyself() {
        co_await NextFrame();
        Object().Destroy();
        co_await Seconds(1);
        Note("too late");
    }
    Routine TakeTurn(Nurse* other, const char* name) {
        co_await Until([other] { return other->turn == 0; });
        other->turn++;
        other->Note(name);
    }
    Routine CountFrames(int* frames) {
        for (;;) {
            co_await NextFrame();
            ++*frames;
        }
    }
};
}  // namespace

TEST_CASE("a routine runs at once up to its first wait, nested ones to their end") {
    Stage stage;
    auto& nurse = stage.Put("Nurse").Add<Nurse>();
    nurse.Run(nurse.Day());
    CHECK(nurse.diary == "up walk ");
    stage.Wait(0.45);
    CHECK(nurse.diary == "up walk ");
    stage.Wait(0.1);
    CHECK(nurse.diary == "up walk there ");
    nurse.isCalled = true;
    stage.Frame();
    CHECK(nurse.diary == "up walk there called ");
}

TEST_CASE("a step may end its own host and runs on to its next wait") {
    Stage stage;
    auto& nurse = stage.Put("Nurse").Add<Nurse>();
    SUBCASE("hides itself") {
        nurse.Run(nurse.HideMyself());
        stage.Wait(1);
        CHECK(nurse.diary == "still here ");
        nurse.Object().Show();
        stage.Wait(1);
        CHECK(nurse.diary == "still here ");
    }
    SUBCASE("stops all and starts anew") {
        nurse.Run(nurse.StopAndGoOn());
        stage.Wait(1);
        CHECK(nurse.diary == "walk on there ");
    }
    SUBCASE("removes itself") {
        nurse.Run(nurse.RemoveMyself());
        stage.Wait(2);
        CHECK(nurse.diary == "");
    }
    CHECK(Scheduler::Get().Count() == 0);
}

TEST_CASE("switched off a host goes on, hidden it ends") {
    Stage stage;
    auto& nurse = stage.Put("Nurse").Add<Nurse>();
    nurse.Run(nurse.Walk(0.2));
    nurse.SetOn(false);
    stage.Wait(0.3);
    CHECK(nurse.diary == "walk there ");
    RunningRoutine walk = nurse.Run(nurse.Walk(0.2));
    CHECK(walk.IsRunning());
    nurse.Object().Hide();
    CHECK_FALSE(walk.IsRunning());
}

TEST_CASE("who waits for the same thing takes turns") {
    Stage stage;
    auto& desk = stage.Put("Desk").Add<Nurse>();
    desk.turn = 1;
    desk.Run(desk.TakeTurn(&desk, "first"));
    desk.Run(desk.TakeTurn(&desk, "second"));
    desk.turn = 0;
    stage.Wait(0.1);
    CHECK(desk.diary == "first ");
    desk.turn = 0;
    stage.Wait(0.1);
    CHECK(desk.diary == "first second ");
}

TEST_CASE("a wait ends in the frame in which a tween of that length does") {
    Stage stage;
    for (double seconds : {0.05, 0.1, 0.25, 0.3, 0.5, 1.0, 1.5, 2.0}) {
        CAPTURE(seconds);
        for (int start = 0; start < 20; start++) {
            auto& nurse = stage.Put("Nurse").Add<Nurse>();
            Tween tween = Countdown(nurse, seconds);
            RunningRoutine walk = nurse.Run(nurse.Walk(seconds));
            while (tween.IsAlive()) stage.Frame();
            REQUIRE_FALSE(walk.IsRunning());
        }
    }
}

TEST_CASE("waits follow the game's clock, frames do not") {
    Stage stage;
    auto& nurse = stage.Put("Nurse").Add<Nurse>();
    int frames = 0;
    nurse.Run(nurse.CountFrames(&frames));
    nurse.Run(nurse.Walk(0.1));
    Clock::Get().SetScale(0);
    for (int i = 0; i < 10; i++) stage.Frame();
    CHECK(frames == 10);
    CHECK(nurse.diary == "walk ");
    Clock::Get().SetScale(10);
    stage.Frame();
    CHECK(nurse.diary == "walk there ");
}
