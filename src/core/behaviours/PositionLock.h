// Keeps another object where it is itself.
#pragma once
#include "engine/SceneObject.h"

class PositionLock final : public Component {
public:
    Ref<SceneObject> lockObject;

    void OnFrame() override {
        if (lockObject) lockObject->SetPosition(Object().Position());
    }
};
