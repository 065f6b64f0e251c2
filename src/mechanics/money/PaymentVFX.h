// The stream of notes from the player to a pad. There is one, so one pad takes money at a time: the one whose
// id stands here.
#pragma once
#include "engine/SceneObject.h"

class PaymentVFX final : public Component, public Single<PaymentVFX> {
public:
    int instanceID = 0;
    Ref<SceneObject> targetTransform;

    static bool IsFlowing() { return Instance() && Instance()->targetTransform; }
    void PlayEffect();
    void StopEffect();
    static void ThrowNote(const SceneObject& target);  // a single one

    void OnCreated() override { BecomeInstance(); }
    void OnFrame() override;

private:
    bool isPlaying = false;
    double nextNote = 0;
};
