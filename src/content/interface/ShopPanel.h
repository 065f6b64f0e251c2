// The shop with all that belongs to it: its panel, the offers that come and go, the gifts of the day, and the
// ways there. It is the same in all hospitals.
#pragma once
#include "content/interface/HudView.h"

void AddShop(const HudView& hudView);
