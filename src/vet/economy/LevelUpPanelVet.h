// The screen for a new level of the veterinary hospital.
#pragma once
#include "mechanics/progress/LevelUpBase.h"

class LevelUpPanelVet final : public LevelUpBase {
public:
    static LevelUpPanelVet& Make();

protected:
    double PlainPrizeAfter() const override { return 3; }
    bool HasGemOption() const override;
};
