// Grows in with a bounce each time it is shown.
#pragma once
#include "engine/Tween.h"

class ScaleUpOnEnable final : public Component {
public:
    float scaleTime = 0.25f;  // seconds

    void OnShown() override {
        Object().SetLocalScale(0);
        scaleTween = ScaleTo(Object(), 1, scaleTime).With(Ease::OutBounce);
    }
    void OnHidden() override {
        scaleTween.Kill();
        Object().SetLocalScale(1);
    }

private:
    Tween scaleTween;
};
