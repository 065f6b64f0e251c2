// Rooms where patients are examined after their treatment: the machine of their kind, a waiting line, a pile
// of money and a mark on the floor for supplies.
#pragma once
#include "content/furniture/Emblems.h"
#include "content/furniture/RoomSets.h"
#include "stations/XRayRoom.h"

struct CabinRoomPlan {
    int number;  // of its pad
    XRayRoom::RoomType kind;
    DoorSide door;
};

// How a kind of cabin is known before it is bought.
struct CabinSign {
    const char *caption, *icon;  // on its pad, by the names of `PaymentPoint`
    Emblem emblem;               // behind the boards

    static const CabinSign* Of(XRayRoom::RoomType kind);  // none for a kind that there isn't
};

SceneObject& AddDiagnosticRoom(SceneObject& parent, Vector3 center, const CabinRoomPlan& plan);
