// The services of the veterinary hospital: save layer, wallet, progress, HUD.
#pragma once
#include "content/interface/HudView.h"

HudView AddPetServices(int hospital);
