// The beauty hospital changes its colours with every level: floors, rugs, walls and doors.
#pragma once
#include <initializer_list>

class SceneObject;

// Called once, when the building stands. What hangs below `parts` is painted from then on; rooms that keep
// the colours of their department are left out.
void AddStageColors(std::initializer_list<SceneObject*> parts);
