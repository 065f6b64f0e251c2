#include "vet/floor/rooms/RoomManagerVet.h"

#include "mechanics/rooms/RoomMoneyBase.h"
#include "vet/floor/rooms/RoomVet.h"
#include "vet/floor/rooms/XRayCabinVet.h"
#include "vet/floor/rooms/XRayRoomVet.h"

namespace {
bool SuitsVip(const RoomVet& room) {
    return room.sideMissionEnd && room.upgradeDone && room.roomType != RoomVet::PregnatRoom;
}

auto Treats(int kind) {
    return [kind](const RoomVet& room) { return room.available && room.roomType == kind; };
}
}  // namespace

RoomVet* RoomManagerVet::GetAvailableRoom() const {
    return FirstRoom([](const RoomVet& room) { return room.available; });
}
RoomVet* RoomManagerVet::GetAvailableNormalRoom() const { return AnyRoom(Treats(RoomVet::NormalRoom)); }
RoomVet* RoomManagerVet::GetAvailableSurgeryRoom() const { return AnyRoom(Treats(RoomVet::SurgeryRoom)); }
RoomVet* RoomManagerVet::GetAvailablePregnatRoom() const { return AnyRoom(Treats(RoomVet::PregnatRoom)); }

RoomVet* RoomManagerVet::GetRoomForVip() const { return AnyRoom(SuitsVip); }
int RoomManagerVet::VipGoRoomNumber() const { return CountRooms(SuitsVip); }
