// A bar of light that wanders over an animal on its table.
#pragma once
#include "mechanics/rooms/CabinMachine.h"

class XRayTable final : public CabinMachine {
public:
    OwnRef<SceneObject> bar;
    float way = 0;  // metres, to both sides of the middle

    Routine Examine(Ref<PatientBase> patient) override;
};
