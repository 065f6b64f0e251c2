// What the HUD opens by itself: the exchange of gems for money, the sign over places that open later, the
// greeting after the last level.
#pragma once
#include "content/interface/HudView.h"

class UIManager;

void AddHudPanels(const HudView& view, UIManager& hud);
