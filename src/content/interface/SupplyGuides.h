// Leads a player with supplies to a cabin that lacks them: an arrow on the floor, and a button for those
// who seem to have forgotten what they carry.
#pragma once

class SceneObject;
struct HudView;

void AddSupplyArrow(SceneObject& player);
void AddSupplyReminder(const HudView& hud, SceneObject& player);
