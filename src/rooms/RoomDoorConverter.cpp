#include "rooms/RoomDoorConverter.h"

#include "services/BetterWaitForSeconds.h"
#include "rooms/Room.h"

Routine RoomDoorConverter::waitSet() {
    co_await BetterWaitForSeconds::Wait(0.5f);
    if (room) room->setRoomWall(index);
}
