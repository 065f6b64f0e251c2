// Holds the game at 60 frames a second: a quicker display would only empty the battery sooner.
#pragma once
#include <algorithm>
#include <chrono>

class FramePace {
public:
    using Seconds = std::chrono::duration<double>;

    // How long to wait before the next frame begins; `now` is the time at which this one was on the screen.
    Seconds RestAfterFrame(Seconds now) {
        // A display of 60 Hz comes this close by itself. Two clocks would now and then miss a picture.
        constexpr Seconds kNear(0.001);
        due += Seconds(1.0 / 60);
        if (due - now > kNear) return due - now;
        due = now;
        return Seconds(0);
    }

private:
    Seconds due{0};
};
