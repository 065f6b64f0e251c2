// Moves the food counter and its chair aside once the hospital needs their place for something new.
#pragma once
#include "engine/SceneObject.h"

class FoodItemStationLevelUpListener : public Component {
public:
    Vector3 targetPos{0}, targetRot{0}, chairTargetLocPos{0};
    Ref<SceneObject> chairTransform;

    void OnLevelUp(int level);

    void OnStarted() override;
};
