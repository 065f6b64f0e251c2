// The canvas over everything on which prizes fly to their counters.
#pragma once
#include "content/interface/HudView.h"

void AddPrizeFlights(const HudView& hud);
