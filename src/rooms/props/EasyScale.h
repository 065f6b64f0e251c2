// Pulses for as long as it is shown.
#pragma once
#include "engine/Tween.h"

// Swells its object to 1.05 and back without end while shown.
class EasyScale : public Component {
public:
    float ScalePercentage = 5;

    void OnShown() override {
        // Kept before the tween starts, for OnHidden to put back.
        size = Object().LocalScale();
        ScaleTo(Object(), 1 + ScalePercentage / 100, 0.5).Loops(kEndless, LoopKind::BackAndForth);
    }
    void OnHidden() override {
        KillTweens(Object());
        Object().SetLocalScale(size);
    }

private:
    Vector3 size{1};
};
