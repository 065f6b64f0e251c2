// The season's track on the screen: its button among the menus, and the panel behind it.
#pragma once
struct HudView;

void AddJourney(const HudView& hud);
