// Bags of serum that pop up and run dry beside the patient.
#pragma once
#include <vector>

#include "mechanics/rooms/CabinMachine.h"

class Animator;
class ModelView;

class SerumStand final : public CabinMachine {
public:
    std::vector<OwnRef<ModelView>> serums;  // full at 0, empty at 100
    OwnRef<Animator> intensiveCableCO;      // "fill" while something runs through it

    Routine Examine(Ref<PatientBase> patient) override;
    void TidyUp() override;
};
