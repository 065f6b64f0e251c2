// A canvas over everything, on which prizes fly to the counters of the HUD.
#pragma once
#include "content/interface/HudView.h"

class HudBase;

void AddPrizeFlights(const HudView& view, HudBase& hud);
// Where they land on that canvas for a counter of another one.
SceneObject& AddLanding(SceneObject& canvas, const char* name, SceneObject& counter);
// While this counter is to be seen, prizes land there instead.
void LandInWindow(SceneObject& landing, SceneObject& counter);
