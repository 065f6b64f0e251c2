// After the first upgrade of a helper of the veterinary hospital the player is shown what comes next.
#pragma once
#include "mechanics/staff/UpgradeTour.h"

class FirstHelperUpgradeVet final : public UpgradeTour {};
