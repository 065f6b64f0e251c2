// A drape that hides an operation.
#pragma once
#include "rooms/SurgeryPoint.h"

// A green drape unfolds across the table, and in front of the rest small cubes dance. `table`: in the room.
void AddSurgeryScreen(SceneObject& set, Vector3 table, SurgeryPoint& point);
