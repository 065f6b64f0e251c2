// Stays upright and faces north, whatever carries it.
#pragma once
#include "engine/SceneObject.h"

class LockRotate final : public Component {
public:
    void OnFrame() override { Object().SetRotation({1, 0, 0, 0}); }
};
