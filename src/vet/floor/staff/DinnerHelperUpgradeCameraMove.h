// After the first upgrade of a waiter the player is shown what comes next.
#pragma once
#include "mechanics/UpgradeTour.h"

class DinnerHelperUpgradeCameraMove final : public UpgradeTour {};
