// What the HUD opens by itself: the exchange of gems for money, and the sign over places that open later.
#pragma once
#include "content/interface/HudView.h"

class UIManager;

void AddHudPanels(const HudView& view, UIManager& hud);
