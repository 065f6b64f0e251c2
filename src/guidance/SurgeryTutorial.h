// Points at the places of an operating room.
#pragma once
#include "engine/Component.h"

class Room;

class SurgeryTutorial : public Component {
public:
    void arrowDelete() {}
    Routine OnRoomShowPoint(Room& room, Ref<Collider> collider) { return {}; }
};
