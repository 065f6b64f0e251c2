// A hood that comes down over the head. What it finds there makes everybody shiver.
#pragma once
#include "engine/Tween.h"
#include "mechanics/CabinMachine.h"

class Particles;

class MindReader final : public CabinMachine {
public:
    Ref<SceneObject> PsychologyHeadPart;
    Ref<Particles> PsychologyVFX;

    Routine Examine(Ref<PatientBase> patient) override;
    void OnCloned(const CloneMap& copies) override;

private:
    Tween TurnHood(float degrees);
};
