// What the other hospitals earn while the player is away.
#pragma once
#include "mechanics/ReceptionLine.h"

namespace Quillon::Extensions::PassiveIncome {

class PassiveIncomeController {
public:
    static inline Event<int>& OnRewardNeedsToSpawn =
        ReceptionLine::OnIncomeFromElsewhere;  // the amount that lies at the desk

    static void ResetTimer(bool isReception) {}
};

}  // namespace Quillon::Extensions::PassiveIncome

using Quillon::Extensions::PassiveIncome::PassiveIncomeController;
