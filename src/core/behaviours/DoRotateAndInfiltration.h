// Turns and floats up and down, as prizes do that want to be picked up.
#pragma once
#include "engine/Tween.h"

class DoRotateAndInfiltration final : public Component {
public:
    float duration = 1;  // seconds of one round, and of the way up
    bool isLocal = true;
    float UpMove = 1;  // metres

    void OnShown() override {
        defaultPosition = Object().LocalPosition();
        defaultAngle = Object().LocalEuler();
        TurnBy(Object(), {0, 360, 0}, duration).With(Ease::Linear).Loops(kEndless, LoopKind::AddingUp);
        float height = (isLocal ? defaultPosition : Object().Position()).y + UpMove;
        (isLocal ? LocalMoveTo(Object(), Axis::Y, height, duration)
                 : MoveTo(Object(), Axis::Y, height, duration))
            .With(Ease::InOutSine)
            .Loops(kEndless, LoopKind::BackAndForth);
    }
    void OnHidden() override {
        KillTweens(Object());
        Object().SetLocalPosition(defaultPosition);
        Object().SetLocalEuler(defaultAngle);
    }

private:
    Vector3 defaultPosition{0}, defaultAngle{0};
};
