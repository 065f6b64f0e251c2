// For patients with a special wish: the stations in the hall, the place to hand things over, the signs.
#pragma once

class HospitalBuilder;
class PadBuilder;
class SceneObject;
class SideMissionBase;
struct HudView;

void AddSideMissions(HospitalBuilder& builder, PadBuilder& pads);

// ---- For pets, too
SceneObject& AddDropPlace(SceneObject& parent);  // hidden; each wish gets a copy
void AddWishSigns(SideMissionBase& missions, const HudView& hud);
