// How each kind of cabin treats its patients: a row a kind.
#pragma once
#include "mechanics/rooms/CabinSequence.h"
#include "stations/XRayRoom.h"

const CabinSequence* SequenceOf(XRayRoom::RoomType kind);  // none for a kind that there isn't
