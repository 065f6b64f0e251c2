// Holds the game at its frame rate on a display that is quicker.
#pragma once
#include <algorithm>
#include <chrono>

#include "porting/TargetFPSController.h"

class FramePace {
public:
    using Seconds = std::chrono::duration<double>;

    // How long to wait before the next frame begins; `now` is the time at which this one was on the screen.
    Seconds RestAfterFrame(Seconds now) {
        // A display of 60 Hz comes this close by itself. Two clocks would now and then miss a picture.
        constexpr Seconds kNear(0.001);
        due += Seconds(1.0 / Kx::TargetFPSController::targetFrameRate);
        if (due - now > kNear) return due - now;
        due = now;
        return Seconds(0);
    }

private:
    Seconds due{0};
};
