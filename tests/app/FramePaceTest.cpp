#include <doctest/doctest.h>

#include <cmath>

#include "app/FramePace.h"

TEST_CASE("the game keeps to 60 frames a second on every display") {
    struct {
        const char* display;
        double refreshes, drawSeconds, least, most;  // frames a second
    } cases[] = {
        {"usual", 60, 0.003, 59.9, 60.1},          {"a bit quick", 60.05, 0.003, 60, 60.1},
        {"quick", 120, 0.003, 59, 60.1},           {"for games", 144, 0.003, 59, 60.1},
        {"holds nothing", 1e6, 0.003, 59.9, 60.1}, {"slow picture", 60, 0.02, 29.9, 30.1},
    };
    for (auto& one : cases) {
        CAPTURE(one.display);
        constexpr double kSeconds = 20;
        FramePace pace;
        double now = 1000, end = now + kSeconds;
        int frames = 0;
        for (; now < end; frames++) {
            now = std::ceil((now + one.drawSeconds) * one.refreshes + 1e-3) / one.refreshes;
            now += pace.RestAfterFrame(FramePace::Seconds(now)).count();
        }
        CHECK(frames / kSeconds >= one.least);
        CHECK(frames / kSeconds <= one.most);
    }
}
