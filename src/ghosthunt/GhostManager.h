// The weekly ghost hunt.
#pragma once
#include "economy/MoneyGemUICanvas.h"
#include "mechanics/WalletBase.h"

class GhostManager : public Component, public Single<GhostManager> {
public:
    bool ghostFeatureActive = false;
    Ref<SceneObject> weaponScaleTransform;

    void OnCreated() override {
        BecomeInstance();
        WalletBase::OnAmmoMade.Add(this, [this] { ShowNewAmmo(); });
    }
    void OnStarted() override { UpdateAmmoMaterialProgress(); }
    void UpdateAmmoMaterialProgress() {}
    void WeaponScalePop() {}

private:
    void ShowNewAmmo() {
        if (auto* icons = MoneyGemUICanvas::Instance())
            icons->UIWeaponEffectPopSmall(weaponScaleTransform.Get(), 1, false);
        UpdateAmmoMaterialProgress();
        WeaponScalePop();
    }
};
