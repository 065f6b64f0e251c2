// Things that move in a treatment room while somebody works: robots, lasers, lamps, towels.
#pragma once
#include "content/furniture/RoomSets.h"
#include "rooms/RoomLevel.h"

// For a set whose furniture and work places stand already.
void AddRoomProps(SceneObject& set, RoomLevel& level, RoomChoice choice);
