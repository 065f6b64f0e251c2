// What leads a player with supplies to a cabin that lacks them: an arrow on the floor, and a button for those
// who seem to have forgotten what they carry.
#pragma once

class SceneObject;
struct HudView;

// Once the cabins and stores stand.
void AddSupplyGuides(const HudView& hud, SceneObject& player);
