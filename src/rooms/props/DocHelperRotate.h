// An assistant who turns to the notes and back to the patient.
#pragma once
#include "engine/Tween.h"

class DocHelperRotate : public Component {
public:
    Ref<SceneObject> helperParent;

    void RotateHelperToWriteAnim() { Turn(0); }
    void ResetRotateHelper() { Turn(180); }

    void OnStarted() override { helperParent = Object().Parent(); }

private:
    void Turn(float degrees) {
        if (helperParent) RotateTo(*helperParent, FromEuler({0, degrees, 0}), 0.6);
    }
};
