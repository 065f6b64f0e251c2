// Every treatment room and cabin room of a hospital, and who may go where next.
//
// Rooms enter themselves when they are set up and stay for good. Every answer is worked out afresh from what
// the rooms say about themselves; none when nothing suits.
#pragma once
#include <algorithm>
#include <limits>
#include <utility>
#include <vector>

#include "engine/Component.h"
#include "engine/Random.h"
#include "engine/Report.h"
#include "engine/SceneObject.h"
#include "engine/StartOrder.h"
#include "mechanics/money/WalletBase.h"

template <class Room, class CabinRoom, class Cabin>
class RoomRegistry : public Component {
public:
    static constexpr int kOrder = StartOrder::Registries;

    std::vector<Ref<Room>> hospitalRoomList;  // in the order in which they were set up
    std::vector<Ref<CabinRoom>> xrayRooms;
    std::vector<Ref<SceneObject>> stageAgentCheckPoints;  // by stage

    void Join(Room& room) {
        hospitalRoomList.push_back(room);
        if (!room.roomMoney) return;
        // Tips that lie there stay when the furniture is changed.
        for (auto& point : room.roomMoney->moneyPoints)
            if (point) point->SetParent(&Object());
    }

    // ---- For patients
    int GetPatientType() const {  // the line to serve next: 0 normal, 1 surgery, 2 pregnancy
        int normal = FreeRooms(Room::NormalRoom), surgery = FreeRooms(Room::SurgeryRoom);
        int most = std::max({normal, surgery, FreeRooms(Room::PregnatRoom)});
        if (most == normal) return 0;
        return most == surgery ? 1 : 2;
    }
    int GetPregnatNormalPatientType() const {  // 0 or 2
        return FreeRooms(Room::PregnatRoom) > FreeRooms(Room::NormalRoom) ? 2 : 0;
    }
    bool NormalRoomCheck() const {
        return CountRooms([](const Room& room) { return room.roomType == Room::NormalRoom; }) > 0;
    }
    Cabin* GetAvailableCabin(int stageID) const {
        constexpr int kLongestLine = 2;
        return AnyCabin([stageID](const CabinRoom& room, const Cabin& cabin) {
            return cabin.stageID == stageID && room.waitingPatients.Count() <= kLongestLine;
        });
    }

    // ---- For those who carry supplies
    // Each that suits is as likely as any other.
    template <class Suits>
    Cabin* AnyCabin(Suits suits) const {
        auto find = [&](int before) {
            Cabin* last = nullptr;
            int count = 0;
            for (const Ref<CabinRoom>& room : xrayRooms)
                for (size_t i = 0; room && i < room->cabins.size() && count <= before; i++)
                    if (Cabin* cabin = room->cabins[i].Get(); cabin && suits(*room, *cabin))
                        last = cabin, count++;
            return std::pair(last, count);
        };
        int count = find(std::numeric_limits<int>::max()).second;
        return count == 0 ? nullptr : find(Random::Range(0, count)).first;
    }
    Cabin* GetCabinForLoader() const {
        return AnyCabin([](const CabinRoom&, const Cabin& cabin) { return cabin.IsItemNeeded(); });
    }
    // Where everybody passes on the way to a far department and back; none for the near ones.
    SceneObject* CheckPointTo(int stage) const {
        bool isFar = stage >= FirstFarStage() && stage < int(stageAgentCheckPoints.size());
        return isFar ? stageAgentCheckPoints[size_t(stage)].Get() : nullptr;
    }
    template <class Patient>
    void SendInto(Room& room, Patient& patient) const {
        room.SendPatientThisRoom(patient, CheckPointTo(room.stageID));
    }

    // ---- For the tip collector
    // The fewest tips first; of rooms with equally many, the one that is farthest from there.
    std::vector<Room*> SortMoneyList(std::vector<Room*> rooms, Vector3 place) const {
        auto rank = [place](const Room* room) {
            return std::pair(room->roomMoney->moneyList.size(),
                             -glm::distance(room->Object().Position(), place));
        };
        std::sort(rooms.begin(), rooms.end(),
                  [rank](const Room* one, const Room* other) { return rank(one) < rank(other); });
        return rooms;
    }
    Room* GetMoneyRoom(Vector3 place) const {  // where the most lies, the nearest of them
        std::vector<Room*> rooms;
        for (const Ref<Room>& room : hospitalRoomList)
            if (room && room->roomMoney && !room->roomMoney->moneyList.empty()) rooms.push_back(room.Get());
        return rooms.empty() ? nullptr : SortMoneyList(std::move(rooms), place).back();
    }
    int TipCollectToMoney() const {  // what all tips lying about are worth
        int sum = 0;
        for (const Ref<Room>& room : hospitalRoomList)
            if (room && room->roomMoney) sum = WalletBase::Sum(sum, room->roomMoney->WorthOfTips());
        return sum;
    }

    void Describe(Report& report) const override {
        report("rooms", hospitalRoomList.size())("cabinRooms", xrayRooms.size());
    }

protected:
    virtual int FirstFarStage() const = 0;

    template <class Suits>
    int CountRooms(Suits suits) const {
        return int(std::count_if(hospitalRoomList.begin(), hospitalRoomList.end(),
                                 [&](const Ref<Room>& room) { return room && suits(*room); }));
    }
    template <class Suits>
    Room* FirstRoom(Suits suits) const {
        for (const Ref<Room>& room : hospitalRoomList)
            if (room && suits(*room)) return room.Get();
        return nullptr;
    }
    // Each that suits is as likely as any other. They are counted first: patients ask all day, and a list of
    // them would be made each time.
    template <class Suits>
    Room* AnyRoom(Suits suits) const {
        int count = CountRooms(suits);
        if (count == 0) return nullptr;
        int before = Random::Range(0, count);
        return FirstRoom([&](const Room& room) { return suits(room) && before-- == 0; });
    }
    // Neither rebuilt nor held up by a wish; whoever is inside goes.
    static bool TakesVip(const Room& room) { return room.sideMissionEnd && room.upgradeDone; }

private:
    int FreeRooms(int kind) const {
        return CountRooms([kind](const Room& room) { return room.available && room.roomType == kind; });
    }
};
