// What patients with a special wish need: the stations in the hall, the place to hand things over, the signs.
#pragma once

class HospitalBuilder;
struct HudView;

void AddSideMissions(HospitalBuilder& builder, const HudView& hud);
