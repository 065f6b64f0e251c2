// The big device of a treatment room.
#pragma once
#include "content/furniture/RoomSets.h"
#include "mechanics/rooms/RoomBase.h"

// While somebody is treated it hops on the spot and moves the part that does the work, each kind in its own
// way. All of that is worked out for the picture only: the thing itself, which people walk around, stands
// still.
SceneObject& AddRoomMachine(SceneObject& parent, RoomBase& room, const RoomPiece& piece);
