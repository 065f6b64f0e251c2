// Lays a nurse's hands on what she carries or pushes.
#pragma once
#include "engine/SceneObject.h"

class Figure;

class NurseIK final : public Component, public Single<NurseIK> {
public:
    Ref<Figure> figure;
    OwnRef<SceneObject> rightHandObj, leftHandObj;
    float weightR = 1, weightL = 1;  // how firmly each hand follows

    void IKEnabled() { TweenWeights(1, 0.65); }
    void IKDisabled() { TweenWeights(0, 0.4); }
    void IKVoid();

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override;
    void OnShown() override { weightR = weightL = 1; }  // whatever the last patient's signing left
    void OnAfterFrame() override { IKVoid(); }

private:
    void TweenWeights(float to, double seconds);
};
