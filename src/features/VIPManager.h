// Rich patients who throw money about.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class VIPManager : public Component, public Single<VIPManager> {
public:
    bool isTakingVIP = false;
    int vipMoneyValue = 0;
    Ref<SceneObject> VIPCanvas;

    void OnStarted() override { BecomeInstance(); }
    void Deactivate() {}
    void OnNotAvaibleRoom() {}
};
