// What stands beside a room and belongs to it.
#pragma once
#include "rooms/Room.h"

class RoomComponent : public Component {
public:
    static constexpr int kOrder = Room::kOrder - 1;
    Ref<Room> room;

    void OnCreated() override { room = Object().Get<Room>(); }
};
