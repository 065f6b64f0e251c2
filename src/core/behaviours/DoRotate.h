// Turns without end while it is shown.
#pragma once
#include "engine/Tween.h"

class DoRotate final : public Component {
public:
    float duration = 1;  // seconds of one round
    Vector3 rotateDirection{0, 1, 0};
    float rotateSpeed = 360;  // degrees of one round
    bool isLocal = true;

    void OnShown() override {
        Vector3 round = rotateDirection * rotateSpeed;
        (isLocal ? LocalTurnBy(Object(), round, duration) : TurnBy(Object(), round, duration))
            .With(Ease::Linear)
            .Loops(kEndless, LoopKind::AddingUp);
    }
    void OnHidden() override { KillTweens(Object()); }
};
