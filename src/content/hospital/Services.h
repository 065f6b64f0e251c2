// What stands behind every hospital: which one it is, save layer, wallet, progress, HUD.
#pragma once
#include "content/interface/HudView.h"

HudView AddServices(int hospital);
// Over the hospital until it has settled. The camera has to be there already.
void AddLoadingPicture(int hospital);
