// Doors of two leaves that open by themselves.
#pragma once
#include "content/hospital/FloorPlan.h"
#include "rooms/RoomDoor.h"

class Animator;

enum class DoorMove { Swings, Slides };

// Fills an object that stands in a doorway; `leaf` reaches from its hinge along x.
RoomDoor& HangDoor(SceneObject& door, float width, const Model& leaf, DoorMove move = DoorMove::Swings);

// Opens a leaf when the animator comes to "Open", and shuts it with every other clip.
void SwingWith(SceneObject& leaf, Animator& animator, float openDegrees);

// Glass, with a mist that disinfects whoever comes in.
void AddEntranceDoor(SceneObject& building, float width, Color color);
// The player pushes it open with both hands.
void AddStoreDoor(SceneObject& room, const Slot& slot, float width);
