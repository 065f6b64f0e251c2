// Tells the statistics how the player saves up gems.
#pragma once
#include "engine/Component.h"

namespace Quillon::Extensions::PiggyBank {

class PiggyBankAnalytics final : public Component {
public:
    void OnCreated() override;
};

}  // namespace Quillon::Extensions::PiggyBank
