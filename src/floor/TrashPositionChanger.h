// The bin moves when the pad beside it was bought.
#pragma once
#include "engine/SceneObject.h"

class PayStation;

class TrashPositionChanger : public Component {
public:
    Vector3 targetPos{0}, targetRot{0};
    Ref<PayStation> controlOwnership;

    void OnStarted() override;

private:
    Routine MoveWhenBought();
};
