// Nods towards something, without turning its head aside.
#pragma once
#include "engine/SceneObject.h"

// While shown, takes its pitch each frame from the direction to a target and keeps yaw and roll.
class LookAtTransform : public Component {
public:
    bool isLookAt = false;
    Ref<SceneObject> TransformToLook;

    void OnShown() override { isLookAt = true; }
    void OnHidden() override { isLookAt = false; }
    void OnFrame() override {
        if (!isLookAt || !TransformToLook) return;
        Vector3 way = TransformToLook->Position() - Object().Position(), now = Object().Euler();
        // At the target's own position there is no direction to take.
        if (glm::dot(way, way) > 0) Object().SetEuler({-ToEuler(LookAlong(way)).x, now.y, now.z});
    }
};
