// Points at the places of an operating room.
#pragma once
#include <vector>

#include "engine/Physics.h"

class Room;

class SurgeryTutorial : public Component {
public:
    void arrowDelete() {}
    // The zones wait, switched off, until the player has seen them.
    Routine OnRoomShowPoint(Room& room, std::vector<Ref<Collider>> colliders) {
        for (auto& collider : colliders)
            if (collider) collider->SetOn(true);
        return {};
    }
};
