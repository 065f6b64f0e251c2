// What stands behind every hospital: which one it is, save layer, wallet, progress, HUD.
#pragma once
#include "content/interface/HudView.h"

HudView AddServices(int hospital);
