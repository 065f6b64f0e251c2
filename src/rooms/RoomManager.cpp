#include "rooms/RoomManager.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "mechanics/RunningHospital.h"
#include "rooms/Room.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomMoney.h"
#include "stations/XRayCabin.h"
#include "stations/XRayRoom.h"

namespace {

template <class Suits>
int CountOf(const std::vector<Ref<Room>>& rooms, Suits suits) {
    return int(std::count_if(rooms.begin(), rooms.end(),
                             [&](const Ref<Room>& room) { return room && suits(*room); }));
}

// Each that suits is as likely as any other. They are counted first: patients ask all day, and a list of them
// would be made each time.
template <class Suits>
Room* AnyOf(const std::vector<Ref<Room>>& rooms, Suits suits) {
    int count = CountOf(rooms, suits);
    if (count == 0) return nullptr;
    int before = Random::Range(0, count);
    for (const Ref<Room>& room : rooms)
        if (room && suits(*room) && before-- == 0) return room.Get();
    return nullptr;
}

// The same for the cabins of all rooms together.
template <class Suits>
XRayCabin* AnyCabin(const std::vector<Ref<XRayRoom>>& rooms, Suits suits) {
    auto find = [&](int before) {
        XRayCabin* last = nullptr;
        int count = 0;
        for (const Ref<XRayRoom>& room : rooms)
            for (size_t i = 0; room && i < room->cabins.size() && count <= before; i++)
                if (XRayCabin* cabin = room->cabins[i].Get(); cabin && suits(*room, *cabin))
                    last = cabin, count++;
        return std::pair(last, count);
    };
    int count = find(std::numeric_limits<int>::max()).second;
    return count == 0 ? nullptr : find(Random::Range(0, count)).first;
}

int FreeRooms(const std::vector<Ref<Room>>& rooms, int kind) {
    return CountOf(rooms, [kind](const Room& room) { return room.available && room.roomType == kind; });
}

bool TakesVip(const Room& room) { return room.sideMissionEnd && room.upgradeDone; }

}  // namespace

void RoomManager::Join(Room& room) { hospitalRoomList.push_back(room); }

// ---- For patients

Room* RoomManager::GetAvailableRoom() const {
    return AnyOf(hospitalRoomList, [](const Room& room) { return room.available; });
}

bool RoomManager::HasAvailableRoom() const {
    return CountOf(hospitalRoomList, [](const Room& room) { return room.available; }) > 0;
}

Room* RoomManager::GetRandomRoom() const {
    return AnyOf(hospitalRoomList, [](const Room&) { return true; });
}

int RoomManager::GetRoomForSpawn() const {
    return hospitalRoomList.empty() ? 0 : Random::Range(0, int(hospitalRoomList.size()));
}

Room* RoomManager::GetRoomWithType(int index) const {
    for (Ref<Room> room : hospitalRoomList)
        if (room && room->available && room->roomType == index) return room.Get();
    return nullptr;
}

Room* RoomManager::GetAvailableNormalRoom() const { return GetRoomWithType(Room::NormalRoom); }
Room* RoomManager::GetAvailableSurgeryRoom() const { return GetRoomWithType(Room::SurgeryRoom); }
Room* RoomManager::GetAvailablePregnatRoom() const { return GetRoomWithType(Room::PregnatRoom); }

// The line with the most free rooms; at a tie normal patients go first, then those for surgery.
int RoomManager::GetPatientType() const {
    int normal = FreeRooms(hospitalRoomList, Room::NormalRoom);
    int surgery = FreeRooms(hospitalRoomList, Room::SurgeryRoom);
    int pregnant = FreeRooms(hospitalRoomList, Room::PregnatRoom);
    int most = std::max({normal, surgery, pregnant});
    if (most == normal) return 0;
    return most == surgery ? 1 : 2;
}

int RoomManager::GetPregnatNormalPatientType() const {
    return FreeRooms(hospitalRoomList, Room::PregnatRoom) > FreeRooms(hospitalRoomList, Room::NormalRoom) ? 2
                                                                                                          : 0;
}

XRayCabin* RoomManager::GetAvailableCabin(int stageID) const {
    constexpr int kLongestLine = 2;
    return AnyCabin(xrayRooms, [stageID](const XRayRoom& room, const XRayCabin& cabin) {
        return cabin.stageID == stageID && room.waitingPatients.Count() <= kLongestLine;
    });
}

bool RoomManager::NormalRoomCheck() const {
    return CountOf(hospitalRoomList, [](const Room& room) { return room.roomType == Room::NormalRoom; }) > 0;
}

// ---- For rich patients

Room* RoomManager::GetRoomForVip() const {
    return AnyOf(hospitalRoomList, [hospital = Hospital().Index()](const Room& room) {
        const RoomKind& kind = room.Kind();
        return TakesVip(room) && kind.isShowPiece && kind.hospital == hospital && room.roomLevel >= kind.showLevel;
    });
}

int RoomManager::VipGoRoomNumber() const {
    return CountOf(hospitalRoomList,
                   [](const Room& room) { return TakesVip(room) && room.Kind().suitsVips; });
}

// ---- For those who carry supplies

SceneObject* RoomManager::CheckPointTo(int stage) const {
    constexpr int kFirstFarStage = 2;
    bool isFar = stage >= kFirstFarStage && stage < int(stageAgentCheckPoints.size());
    return isFar ? stageAgentCheckPoints[size_t(stage)].Get() : nullptr;
}

XRayCabin* RoomManager::GetCabinForLoader() const {
    return AnyCabin(xrayRooms, [](const XRayRoom&, const XRayCabin& cabin) { return cabin.IsItemNeeded(); });
}

XRayCabin* RoomManager::GetCabinLoaderForHandObject(bool batery) const {
    return AnyCabin(xrayRooms, [batery](const XRayRoom& room, const XRayCabin& cabin) {
        return cabin.IsItemNeeded() && (room.type != XRayRoom::RoomType::BloodTest) == batery;
    });
}

// ---- For the tip collector

std::vector<Room*> RoomManager::SortMoneyList(std::vector<Room*> rooms) const {
    std::sort(rooms.begin(), rooms.end(), [](const Room* one, const Room* other) {
        return one->roomMoney->moneyList.size() < other->roomMoney->moneyList.size();
    });
    return rooms;
}

Room* RoomManager::GetMoneyRoom() const {
    std::vector<Room*> rooms;
    for (const Ref<Room>& room : hospitalRoomList)
        if (room && room->roomMoney && !room->roomMoney->moneyList.empty()) rooms.push_back(room.Get());
    return rooms.empty() ? nullptr : SortMoneyList(std::move(rooms)).back();
}

int RoomManager::TipCount() const {
    int count = 0;
    for (Ref<Room> room : hospitalRoomList)
        if (room && room->roomMoney) count += int(room->roomMoney->moneyList.size());
    return count;
}

int RoomManager::TipCollectToMoney() const {
    int sum = 0;
    for (Ref<Room> room : hospitalRoomList) {
        if (!room || !room->roomMoney) continue;
        for (Ref<SceneObject> tip : room->roomMoney->moneyList) {
            if (!tip || !tip->IsShown()) continue;  // collected meanwhile
            if (std::optional<int> value = ParseInt(tip->Name()))
                sum += *value;
            else
                Log::Error("TipPrize Dogru Hesaplanmadi");
        }
    }
    return sum;
}

void RoomManager::Describe(Report& report) const {
    report("rooms", hospitalRoomList)("cabinRooms", xrayRooms)("tips", TipCount());
}
