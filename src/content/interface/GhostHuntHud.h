// The ghost hunt's part of the HUD, and the offer of its crates.
#pragma once
#include "content/interface/HudView.h"

class GhostManager;
class LotteryManager;
class WeaponBoxManager;

// Charges, the gauge of what they are made of, the time that is left, and the first task.
void AddHuntToHud(const HudView& hud, GhostManager& ghosts, LotteryManager& event);
void AddWeaponBoxOffer(WeaponBoxManager& boxes);
