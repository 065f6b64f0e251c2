// Icons that fly over the screen to their counter.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class MoneyGemUICanvas : public Component, public Single<MoneyGemUICanvas> {
public:
    void OnCreated() override { BecomeInstance(); }
    void UIWeaponEffectPopSmall(SceneObject* from, float count, bool giveCurrency) {}
};
