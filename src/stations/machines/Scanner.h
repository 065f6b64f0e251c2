// A bed that slides into a ring, which turns faster and faster. It looks into people, or operates on them.
#pragma once
#include "mechanics/rooms/CabinMachine.h"

class Particles;

class Scanner final : public CabinMachine {
public:
    static constexpr float kInside = -0.7f, kOutside = -2.21f;  // places of the bed along its way

    OwnRef<SceneObject> movingCircle;
    OwnRef<Particles> lightParticle;
    bool operates = false;  // patients are as good as new from the first cut

    Routine Examine(Ref<PatientBase> patient) override;

private:
    Routine MREAnimation();
    void SpeedUp();

    float spin = 0;  // degrees a second
};
