// A picture that runs through a screen from right to left, again and again.
#pragma once
#include <cmath>

#include "engine/Clock.h"
#include "engine/SceneObject.h"

class EasyTillingOffset : public Component {
public:
    float width = 0.5f;  // of the screen, in metres

    void OnCreated() override { start = Object().LocalPosition(); }
    void OnAfterFrame() override {
        constexpr double kWidthsPerSecond = 0.5;
        offset = std::fmod(offset + kWidthsPerSecond * Clock::Get().FrameSeconds(), 1.0);
        Object().SetLocalPosition(start - Vector3(float(offset) * width, 0, 0));
    }

private:
    Vector3 start{0};
    double offset = 0;
};
