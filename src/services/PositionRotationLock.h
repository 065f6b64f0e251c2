// Stands and turns with another object without hanging on it.
#pragma once
#include "engine/SceneObject.h"

class PositionRotationLock final : public Component {
public:
    Ref<SceneObject> lockObject;

    void OnAfterFrame() override {
        if (!lockObject) return;
        Object().SetPosition(lockObject->Position());
        Object().SetRotation(lockObject->Rotation());
    }
};
