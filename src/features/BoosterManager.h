// Rides that wait on the floor.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class Booster;

class BoosterManager : public Component, public Single<BoosterManager> {
public:
    Ref<SceneObject> BoosterTimerParent;  // shown while the player rides
    Ref<Booster> currentBooster;

    void OnCreated() override { BecomeInstance(); }
    Routine boosterInactive(bool mustWait) { return {}; }
};
