// What the HUD opens by itself: the exchange of gems for money, the sign over places that open later.
#pragma once
#include "content/interface/HudView.h"

class HudBase;
class UIManager;

void AddHudPanels(const HudView& view, HudBase& hud);
// What the hospitals of people have besides: the tip collector's promise, and a greeting when all is built.
void AddHumanPanels(UIManager& hud);
