// Turns evenly. Whoever stops it can put it back as it first stood.
#pragma once
#include "engine/Clock.h"
#include "engine/SceneObject.h"

class EasyRotate final : public Component {
public:
    Vector3 axis{0, 1, 0};
    float angle = 90;  // degrees a second

    void SetDefaultRotation() { Object().SetEuler(defaultRotation); }

    void OnStarted() override { defaultRotation = Object().Euler(); }
    void OnFrame() override {
        if (axis == Vector3(0)) return;
        float turn = glm::radians(angle * float(Clock::Get().FrameSeconds()));
        Object().SetLocalRotation(Object().LocalRotation() * glm::angleAxis(turn, glm::normalize(axis)));
    }

private:
    Vector3 defaultRotation{0};
};
