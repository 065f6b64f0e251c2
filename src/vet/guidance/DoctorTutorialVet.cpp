#include "vet/guidance/DoctorTutorialVet.h"

#include "vet/floor/rooms/RoomVet.h"

bool DoctorTutorialVet::HasWorkIn(const RoomBase& room) const {
    return room.roomLevel > 0 && room.roomType != RoomVet::NormalRoom;
}
