// A hood that comes down over the head. What it finds there makes everybody shiver.
#pragma once
#include "engine/Tween.h"
#include "mechanics/rooms/CabinMachine.h"

class Particles;

class MindReader final : public CabinMachine {
public:
    OwnRef<SceneObject> PsychologyHeadPart;
    OwnRef<Particles> PsychologyVFX;

    Routine Examine(Ref<PatientBase> patient) override;

private:
    Tween TurnHood(float degrees);
};
