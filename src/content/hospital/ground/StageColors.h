// Some hospitals change their colours with every level: floors, rugs, walls and doors.
#pragma once
#include <initializer_list>
#include <span>

#include "engine/Math.h"

class SceneObject;

struct StageTheme {
    float tint;                      // how much of the accent the floors take, as a share
    std::span<const Color> accents;  // one for each level, and the last for the complete hospital
};
extern const StageTheme kBeautyTheme, kPetTheme;

// Called once, when the building stands. What hangs below `parts` is painted from then on; rooms that keep
// the colours of their department are left out.
void AddStageColors(std::initializer_list<SceneObject*> parts, const StageTheme& theme);
