// After the first upgrade of a helper the player is shown what comes next.
#pragma once
#include "mechanics/staff/UpgradeTour.h"

class FirstHelperUpgrade final : public UpgradeTour {
public:
    void OnHelperUpgrade() override;  // the second thing is shown once a profile
};
