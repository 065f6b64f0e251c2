// Where to find what can be bought next.
#pragma once
#include "content/interface/HudView.h"

class ProgressBase;
class ProgressManager;

// A button among the menus, from the day on which the compass has introduced itself.
void AddCompass(const HudView& hud, ProgressBase& progress);
void AddCompassIntroduction(ProgressManager& progress);
