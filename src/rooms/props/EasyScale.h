// Pulses for as long as it is shown.
#pragma once
#include "engine/Tween.h"

class EasyScale : public Component {
public:
    float ScalePercentage = 5;

    void OnStarted() override {
        ScaleTo(Object(), 1 + ScalePercentage / 100, 0.5).Loops(kEndless, LoopKind::BackAndForth);
    }
    void OnHidden() override { KillTweens(Object()); }
};
