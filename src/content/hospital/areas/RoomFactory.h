// Furnishes treatment rooms. Every kind has seven sets: one to begin with, and three to choose from at each
// of its two upgrades.
#pragma once
#include "content/hospital/areas/RoomFurnisher.h"
#include "rooms/Room.h"

// `bareWalls` stand where the room will be, and vanish with its opening.
Room& AddTreatmentRoom(SceneObject& parent, Vector3 center, const RoomPlan& plan,
                       SceneObject* bareWalls = nullptr);
