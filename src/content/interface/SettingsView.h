// The settings: three switches, the ways to what a player may read, and how to reach us.
#pragma once
#include "content/interface/HudView.h"

// Opened by the gear of the HUD.
void AddSettings(const HudView& hud);
