// What stands beside a room and belongs to it.
#pragma once
#include "engine/StartOrder.h"
#include "rooms/Room.h"

class RoomComponent : public Component {
public:
    static constexpr int kOrder = StartOrder::RoomParts;
    Ref<Room> room;

    void OnCreated() override { room = Object().Get<Room>(); }
};
