#include "Stage.h"
#include "services/BetterWaitForSeconds.h"

namespace {
struct Waiter final : Component {
    int frames = 0, asked = 0, doneAt = -1;
    int readyAt = 0;  // the frame from which on the condition holds

    Routine ForCondition() {
        co_await CoroutineUtils::WaitUntilBool([this] { return asked++, frames >= readyAt; });
        doneAt = frames;
    }
    Routine ForSeconds(float seconds) {
        co_await BetterWaitForSeconds::Wait(seconds);
        doneAt = frames;
    }
    void OnFrame() override { frames++; }
};
}  // namespace

TEST_CASE_FIXTURE(Stage, "a patient wait looks at once, then on every fifth frame") {
    struct {
        const char* story;
        int readyAt, doneAt, asked;
    } cases[] = {
        {"it holds already", 0, 0, 1},
        {"it holds right after the first look", 1, 5, 2},
        {"it holds at the second look", 5, 5, 2},
        {"it holds right after the second look", 6, 10, 3},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Waiter& waiter = Put("Waiter").Add<Waiter>();
        waiter.readyAt = c.readyAt;
        waiter.Run(waiter.ForCondition());
        for (int i = 0; i < 12; i++) Frame();
        CHECK(waiter.doneAt == c.doneAt);
        CHECK(waiter.asked == c.asked);
    }
}

TEST_CASE_FIXTURE(Stage, "a wait of no time ends with the next frame, and none while the game stands still") {
    Waiter& waiter = Put("Waiter").Add<Waiter>();
    waiter.Run(waiter.ForSeconds(0));
    CHECK(waiter.doneAt == -1);
    Frame();
    CHECK(waiter.doneAt == 1);

    waiter.Run(waiter.ForSeconds(0.1f));
    Clock::Get().SetScale(0);
    for (int i = 0; i < 60; i++) Frame();
    CHECK(waiter.doneAt == 1);
    Clock::Get().SetScale(1);
    Wait(0.2);
    CHECK(waiter.doneAt > 60);
}
