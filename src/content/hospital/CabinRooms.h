// Rooms where patients are examined after their treatment: the machine of their kind, a waiting line, a pile
// of money and a mark on the floor for supplies.
#pragma once
#include "content/furniture/RoomSets.h"
#include "stations/XRayRoom.h"

struct CabinRoomPlan {
    int number;  // of its pad
    XRayRoom::RoomType kind;
    DoorSide door;
};

SceneObject& AddDiagnosticRoom(SceneObject& parent, Vector3 center, const CabinRoomPlan& plan);
