// Panels of the HUD in all hospitals: the exchange of gems for money, the sign over places that open later.
#pragma once
#include "content/interface/HudView.h"

class HudBase;
class UIManager;

void AddHudPanels(const HudView& view, HudBase& hud);
// Adds those of the hospitals for people: the tip collector's promise, and a greeting when all is built.
void AddHumanPanels(UIManager& hud);
