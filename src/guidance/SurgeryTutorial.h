// Points at the places of an operating room, the first time that somebody waits there.
#pragma once
#include "engine/Physics.h"
#include "mechanics/progress/SurgeryTutorialBase.h"

class Room;

class SurgeryTutorial final : public SurgeryTutorialBase {
public:
    // The zones wait, switched off, until the player has seen them.
    Routine OnRoomShowPoint(Ref<Room> room, std::vector<Ref<Collider>> zones);
};
