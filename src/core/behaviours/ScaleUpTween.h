// Grows from nothing, but only the first time it is shown.
#pragma once
#include "engine/Tween.h"

class ScaleUpTween final : public Component {
public:
    float scaleInitial = 1;
    bool scaled = false;

    void OnShown() override {
        if (scaled) return;
        scaled = true;
        Object().SetLocalScale(0);
        ScaleTo(Object(), scaleInitial, 0.4).With(Ease::InOutBack);
    }
};
