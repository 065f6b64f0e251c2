// Steps back when another object is there already.
#pragma once
#include "engine/SceneObject.h"

class CheckObjectForDisable final : public Component {
public:
    Ref<SceneObject> objectForCheck;

    void OnShown() override {
        if (objectForCheck && objectForCheck->IsShown()) Object().Hide();
    }
};
