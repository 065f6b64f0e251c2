// After the first upgrade of a waiter the player is shown what comes next.
#pragma once
#include "mechanics/staff/UpgradeTour.h"

class DinnerHelperUpgradeCameraMove final : public UpgradeTour {};
