// Leads from the finished veterinary hospital back to the first one.
#pragma once
#include "mechanics/EndGateBase.h"

class EndGameVet final : public EndGateBase {
protected:
    Routine LevelUp() override;
};
