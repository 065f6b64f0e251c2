// Gives its room another wall as soon as it is shown.
#pragma once
#include "engine/Component.h"

class Room;

class RoomDoorConverter : public Component {
public:
    Ref<Room> room;
    int index = 0;  // of the wall

    void OnShown() override { Run(waitSet()); }

private:
    Routine waitSet();
};
