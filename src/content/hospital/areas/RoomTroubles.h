// Troubles of their own that some things of a room have while they are dirty.
#pragma once
#include "rooms/RoomObject.h"

struct RoomPiece;

// Tea steams only from a clean pot, flowers wilt a moment late, a basin leaves wet footsteps, and the fan on
// the medicine cart stands still.
void AddTroubles(RoomObject& thing, const RoomPiece& piece);

// Some machines give up after a patient: they stand still and smoke until the thing beside them is clean
// again.
bool BreaksDown(int roomKind);
RoomObject& LetBreakDown(SceneObject& machine, RoomObject& repairedWith);
