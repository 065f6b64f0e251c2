// Makes room where later levels need it.
#pragma once
#include "engine/SceneObject.h"

class FoodItemStationLevelUpListener : public Component {
public:
    Vector3 targetPos{0}, targetRot{0}, chairTargetLocPos{0};
    Ref<SceneObject> chairTransform;

    void OnLevelUp(int level);

    void OnStarted() override;
};
