// The weekly ghost hunt.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class GhostManager : public Component, public Single<GhostManager> {
public:
    bool ghostFeatureActive = false;
    Ref<SceneObject> weaponScaleTransform;

    void OnCreated() override { BecomeInstance(); }
    void UpdateAmmoMaterialProgress() {}
    void WeaponScalePop() {}
};
