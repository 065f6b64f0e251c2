// An effect that falls through the picture, not through the hospital: it stays where it is before the camera.
#pragma once
#include "engine/StartOrder.h"
#include "engine/drawing/CameraBrain.h"

class SetLocalSimulationSpace final : public Component {
public:
    static constexpr int kOrder = StartOrder::BehindTheCamera;

    void OnCreated() override {
        CameraBrain* camera = CameraBrain::Instance();
        if (!camera) return;
        Quaternion back = glm::conjugate(camera->Pose().rotation);
        place = back * (Object().Position() - camera->Pose().position);
        rotation = back * Object().Rotation();
    }
    void OnAfterFrame() override {
        CameraBrain* camera = CameraBrain::Instance();
        if (!camera) return;
        Object().SetPosition(camera->Pose().position + camera->Pose().rotation * place);
        Object().SetRotation(camera->Pose().rotation * rotation);
    }

private:
    Vector3 place{0};
    Quaternion rotation{1, 0, 0, 0};
};
