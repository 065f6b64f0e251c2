// The bin moves when the pad beside it was bought.
#pragma once
#include "engine/SceneObject.h"

class TrashPositionChanger : public Component {
public:
    Vector3 targetPos{0}, targetRot{0};
    Ref<SceneObject> controlOwnership;  // the pad, which is gone once it was paid

    void OnStarted() override;

private:
    Routine MoveWhenBought();
};
