// A wheel that turns as far as what it carries gets along.
#pragma once
#include "people/StepMeter.h"

class RollingWheel final : public Component {
public:
    explicit RollingWheel(float radius) : radius(radius) {}

    void OnFrame() override {
        StepMeter::Reading step = steps.Read(Object());
        if (step.speed <= 0) return;
        float turn = glm::degrees(step.speed * step.seconds / radius);
        Object().SetLocalRotation(Object().LocalRotation() * FromEuler({turn, 0, 0}));
    }

private:
    float radius;
    StepMeter steps;
};
