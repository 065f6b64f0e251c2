// Rides that wait on the floor.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "mechanics/RideSpawnerBase.h"

class Booster;

class BoosterManager : public RideSpawnerBase, public Single<BoosterManager> {
public:
    Ref<SceneObject> BoosterTimerParent;  // shown while the player rides
    Ref<Booster> currentBooster;

    void OnCreated() override { BecomeInstance(); }
    Routine boosterInactive(bool mustWait) { return {}; }
};
