#include "rooms/RoomDoorConverter.h"

#include "rooms/Room.h"
#include "services/BetterWaitForSeconds.h"

Routine RoomDoorConverter::waitSet() {
    co_await BetterWaitForSeconds::Wait(0.5f);
    if (room) room->setRoomWall(index);
}
