// Rooms where pets are examined after their treatment: one or two machines of a kind, a waiting line, a pile
// of money and marks on the floor for supplies.
#pragma once
#include "content/hospital/areas/CabinRooms.h"

// Kinds have the numbers of `XRayRoomVet::RoomType`.
SceneObject& AddPetCabinRoom(SceneObject& stage, Vector3 center, int number, int kind, DoorSide door);
const CabinSign* PetCabinSignOf(int kind);  // none for a kind that there isn't
