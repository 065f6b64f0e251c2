#include <GLES3/gl3.h>

#include "Stage.h"
#include "app/GameWindow.h"
#include "engine/interface/Screen.h"
#include "porting/DevicePerformanceDetecter.h"

using Kx::DevicePerformanceDetecter;

TEST_CASE("a device is graded once, by what it draws in eleven frames") {
    const struct {
        const char* story;
        double milliseconds;  // for a hundred balls
        int drawings;         // in each frame
        bool isLow;
    } cases[] = {
        // The watch shows 1, 2, 3, 4, 5, 6 ms, which is 21 together.
        {"600 balls in 21 ms", 1, 600, true},
        {"faster than the watch can tell", 0, 100'000, false},
        {"one batch takes longer than a frame", 17, 100, true},
        // It shows 0, 0, 0, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3 ms.
        {"1300 balls in 18 ms", 0.25, 1300, true},
        {"3200 balls in 18 ms", 0.0625, 3200, false},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        int calls = 0, drawn = 0;
        DevicePerformanceDetecter::drawing = DevicePerformanceDetecter::Drawing([&](int times) {
            drawn += times;
            return c.milliseconds;
        });
        DevicePerformanceDetecter::StartDetect([&] { calls++; });
        CHECK(calls == 0);
        Stage::Wait(0.5);
        CHECK(calls == 1);
        CHECK(drawn == 11 * c.drawings);
        CHECK(DevicePerformanceDetecter::IsLowQuality == c.isLow);
        CHECK(Store().GetInt("DevicePerformanceChecker.IsLowQuality") == c.isLow);

        DevicePerformanceDetecter::IsDetected = false;  // the next start
        DevicePerformanceDetecter::StartDetect([&] { calls++; });
        CHECK(calls == 2);
        CHECK(drawn == 11 * c.drawings);
    }
}

TEST_CASE("the grade comes from real drawing") {
    Stage stage;
    std::string problem;
    auto window = GameWindow::Open({.width = 90, .height = 160, .offScreen = true}, problem);
    if (!window) {
        MESSAGE("nothing can be drawn here: " << problem);
        return;
    }
    bool isGraded = false;
    DevicePerformanceDetecter::StartDetect([&] { isGraded = true; });
    Stage::Wait(0.5);
    CHECK(isGraded);
    CHECK(glGetError() == GL_NO_ERROR);
    Screen::pixels = {720, 1280};
}
