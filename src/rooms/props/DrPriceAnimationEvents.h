// A doctor who takes the notes, works with both hands and puts the notes down again.
#pragma once
#include "engine/Tween.h"
#include "engine/drawing/Particles.h"
#include "people/PlayerIK.h"

class DrPriceAnimationEvents : public Component {
public:
    Ref<SceneObject> syringe;                  // what the doctor holds
    Ref<SceneObject> dropPoint, rig, handRig;  // where it lies, where it is worn, and the hand
    Ref<Particles> particle;
    Ref<PlayerIK> playerIK;
    Ref<SceneObject> rightHandIK, leftHandIK;

    void PanelStart();
    void PanelDrop();
    void PanelTake();
    void IKActive();
    void IKDisable() {}  // clips still call it; the hands are let go with the particles
    void ParticlePlay();
    void ParticleStop();

private:
    Tween Bring(SceneObject* holder, double seconds, Ease ease);
};
