// Spins tubes of blood while the patient rests beside it.
#pragma once
#include "mechanics/rooms/CabinMachine.h"

class Animator;

class Centrifuge final : public CabinMachine {
public:
    OwnRef<SceneObject> tubes;       // the rotor
    OwnRef<Animator> cableAnimator;  // "active" while it runs

    Routine Examine(Ref<PatientBase> patient) override;
    void TidyUp() override;
};
