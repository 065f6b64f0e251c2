// Leads from the finished medical or beauty hospital to the map.
#pragma once
#include "mechanics/progress/EndGateBase.h"

class EndGame final : public EndGateBase {
protected:
    Routine LevelUp() override;

private:
    static void FillPurse();
};
