// The shop's pop-ups: offers that last for a while, and the news of a purchase.
#pragma once
#include "content/interface/HudView.h"
#include "content/interface/ShopView.h"

class HudBase;

// With pop-ups, and buttons in the HUD. `object` is always shown: countdowns run on it.
void AddTimedOffers(SceneObject& object, const ShopView& shop, const HudView& hudView, HudBase& hud);
void AddPurchaseInfo(SceneObject& object);
