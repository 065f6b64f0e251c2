#include "rooms/RoomManager.h"

#include "mechanics/progress/RunningHospital.h"
#include "mechanics/rooms/RoomMoneyBase.h"
#include "rooms/Room.h"
#include "rooms/RoomKind.h"
#include "stations/XRayCabin.h"
#include "stations/XRayRoom.h"

namespace {
bool IsAvailable(const Room& room) { return room.available; }
}  // namespace

// ---- For patients

Room* RoomManager::GetAvailableRoom() const { return AnyRoom(IsAvailable); }
bool RoomManager::HasAvailableRoom() const { return CountRooms(IsAvailable) > 0; }

Room* RoomManager::GetRandomRoom() const {
    return AnyRoom([](const Room&) { return true; });
}

int RoomManager::GetRoomForSpawn() const {
    return hospitalRoomList.empty() ? 0 : Random::Range(0, int(hospitalRoomList.size()));
}

Room* RoomManager::GetRoomWithType(int index) const {
    return FirstRoom([index](const Room& room) { return room.available && room.roomType == index; });
}

Room* RoomManager::GetAvailableNormalRoom() const { return GetRoomWithType(Room::NormalRoom); }
Room* RoomManager::GetAvailableSurgeryRoom() const { return GetRoomWithType(Room::SurgeryRoom); }
Room* RoomManager::GetAvailablePregnatRoom() const { return GetRoomWithType(Room::PregnatRoom); }

// ---- For rich patients

Room* RoomManager::GetRoomForVip() const {
    return AnyRoom([hospital = Hospital().Index()](const Room& room) {
        const RoomKind& kind = room.Kind();
        return TakesVip(room) && kind.isShowPiece && kind.hospital == hospital &&
               room.roomLevel >= kind.showLevel;
    });
}

int RoomManager::VipGoRoomNumber() const {
    return CountRooms([](const Room& room) { return TakesVip(room) && room.Kind().suitsVips; });
}

// ---- For those who carry supplies

XRayCabin* RoomManager::GetCabinLoaderForHandObject(bool batery) const {
    return AnyCabin([batery](const XRayRoom& room, const XRayCabin& cabin) {
        return cabin.IsItemNeeded() && (room.type != XRayRoom::RoomType::BloodTest) == batery;
    });
}

// ---- For the tip collector

int RoomManager::TipCount() const {
    int count = 0;
    for (Ref<Room> room : hospitalRoomList)
        if (room && room->roomMoney) count += int(room->roomMoney->moneyList.size());
    return count;
}

void RoomManager::Describe(Report& report) const {
    RoomRegistry::Describe(report);
    report("tips", TipCount());
}
