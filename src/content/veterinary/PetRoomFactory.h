// Furnishes the treatment rooms for pets. A new room has one bed; with each of its two upgrades the player
// chooses what it treats, and one more bed comes in.
#pragma once
#include "content/hospital/areas/RoomFurnisher.h"

// `bareWalls` stand where the room will be, and vanish with its opening.
SceneObject& AddPetRoom(SceneObject& stage, Vector3 center, const RoomPlan& plan, SceneObject* bareWalls);
