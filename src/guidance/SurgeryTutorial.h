// Points at the places of an operating room, the first time that somebody waits there.
#pragma once
#include <vector>

#include "engine/Physics.h"

class Room;

class SurgeryTutorial final : public Component {
public:
    // The zones wait, switched off, until the player has seen them. A point gives its arrow back when
    // somebody begins to work there.
    Routine OnRoomShowPoint(Ref<Room> room, std::vector<Ref<Collider>> zones);
    void arrowDelete();  // the room is rebuilt
};
