// A ring that fills clockwise: work that is being done, time that runs out. Or it turns while something
// loads.
#pragma once
#include <cmath>

#include "engine/Clock.h"
#include "engine/interface/Widget.h"

class Ring final : public Widget {
public:
    float fillAmount = 0;
    float thickness = 9;
    bool isTurning = false;
    Color color = Color::Hex(0x6BE38A);
    Color track = Color::Hex(0x27325A, 0.45f);

    void Draw(Painter& painter, Vector2 size) override {
        float side = std::min(size.x, size.y);
        painter.Ring({0, 0}, side, thickness, 1, track);
        float turn = isTurning ? float(std::fmod(Clock::Get().RealSeconds(), 1)) * glm::two_pi<float>() : 0;
        painter.Ring({0, 0}, side, thickness, fillAmount, color, turn);
    }
};
