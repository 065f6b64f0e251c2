// Lies flat in the picture, so that signs and bars over the floor can be read from any side.
#pragma once
#include "engine/drawing/CameraBrain.h"

class LookAtCamera final : public Component {
public:
    void OnFrame() override {
        if (CameraBrain* camera = CameraBrain::Instance()) Object().SetRotation(camera->Pose().rotation);
    }
};
