// The music that premium helpers take along: out while they wait, in the hand while they work.
#pragma once
#include "engine/SceneObject.h"

class Animator;
class Particles;

class MusicBox final : public Component {
public:
    // ---- What the scene sets; all may be missing
    Ref<SceneObject> owner, rHand;
    Ref<SceneObject> boomBox;
    Ref<Animator> boomBoxAnim;
    Ref<Particles> boomBoxParticle1, boomBoxParticle2;
    Ref<SceneObject> singLHandPowder;  // sparks of the hand that sings along

    bool boomBoxActive = false;

    Routine boomBoxOpen();  // does nothing while it is out
    void boomBoxClose();
    void singPowderOpen();
    void singPowderClose();
};
