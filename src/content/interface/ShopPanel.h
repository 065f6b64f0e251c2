// The shop with all that belongs to it: its panel, the offers that come and go, the gifts of the day, and the
// ways there. It is the same in all hospitals.
#pragma once
#include "content/interface/HudView.h"
#include "content/interface/ShopView.h"

// What the shop only lets others sell is hidden until they show it: the hunting set, the piggy bank and the
// charges for the ghost hunt.
ShopView AddShop(const HudView& hudView);
