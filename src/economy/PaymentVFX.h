// The stream of notes from the player to a pad.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

// There is one stream, so one pad takes money at a time: the one whose id stands here.
class PaymentVFX : public Component, public Single<PaymentVFX> {
public:
    int instanceID = 0;
    Ref<SceneObject> targetTransform;

    void OnCreated() override { BecomeInstance(); }
    void PlayEffect() {}
    void StopEffect() {}
};
