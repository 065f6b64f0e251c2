/*
 * Moves the syringe between the rig, the drop point and the hand, and switches the grip of both
 * hands along with a particle effect. The methods keep no state of their own and check their
 * references, so missing parts are skipped.
 */
#include "rooms/props/DrPriceAnimationEvents.h"

// Callers check syringe first. Zero position and identity turn are relative to the new holder.
Tween DrPriceAnimationEvents::Bring(SceneObject* holder, double seconds, Ease ease) {
    syringe->SetParent(holder);
    LocalRotateTo(*syringe, {1, 0, 0, 0}, seconds);
    return LocalMoveTo(*syringe, {0, 0, 0}, seconds).With(ease);
}

void DrPriceAnimationEvents::PanelStart() {
    if (!syringe || !rig) return;
    syringe->SetParent(rig.Get());
    syringe->SetLocalPosition({0, 0, 0});
    syringe->SetLocalRotation({1, 0, 0, 0});
}

void DrPriceAnimationEvents::PanelDrop() {
    if (syringe && dropPoint) Bring(dropPoint.Get(), 0.6, Ease::OutBounce);
}

void DrPriceAnimationEvents::PanelTake() {
    if (!syringe || !handRig) return;
    // The way back to the rig starts only once the hand has been reached.
    Bring(handRig.Get(), 0.4, Ease::OutQuad).Then([this] {
        if (syringe && rig) Bring(rig.Get(), 0.6, Ease::OutQuad);
    });
}

void DrPriceAnimationEvents::IKActive() {
    if (!playerIK) return;
    playerIK->rightHandObj = rightHandIK, playerIK->leftHandObj = leftHandIK;
    playerIK->weightHandR = playerIK->weightHandL = 1;
    playerIK->SetOn(true);
}

void DrPriceAnimationEvents::ParticlePlay() {
    if (particle) particle->Play();
}

void DrPriceAnimationEvents::ParticleStop() {
    if (particle) particle->Stop();
    if (!playerIK) return;
    playerIK->weightHandR = playerIK->weightHandL = 0;
    playerIK->SetOn(false);
}
