// Floats over somebody, and is gone with them.
#pragma once
#include "engine/SceneObject.h"

class FollowTransform final : public Component {
public:
    Ref<SceneObject> followPoint;

    void OnFrame() override {
        constexpr Vector3 kAbove{0, 2, 0};
        if (followPoint)
            Object().SetPosition(followPoint->Position() + kAbove);
        else
            Object().Destroy();
    }
};
