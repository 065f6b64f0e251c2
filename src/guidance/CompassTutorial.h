// The button in the introduction of the compass calls for a tap.
#pragma once
#include "engine/Tween.h"

class CompassTutorial final : public Component {
public:
    Ref<SceneObject> compassButton;  // beats
    Ref<SceneObject> Hand;           // and taps on it, once there was time to look

    void HandTutorial() { Hand->Show(); }

    void OnShown() override {
        constexpr double kLook = 1.5;  // seconds
        Hand->Hide();
        CallLater(kLook, [this] { HandTutorial(); });
    }
    void OnStarted() override {
        ScaleTo(*compassButton, 1.1f, 0.5).With(Ease::Linear).Loops(kEndless, LoopKind::BackAndForth);
    }
};
