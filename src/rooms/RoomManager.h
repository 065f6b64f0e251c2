// Every treatment room and cabin room of the hospital, and who may go where next.
//
// Rooms enter themselves when they are set up and stay for good. Every answer is worked out afresh from what
// the rooms say about themselves; none when nothing suits.
#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/StartOrder.h"

class ObjectBox;
class Room;
class RoomUpgradePanel;
class XRayCabin;
class XRayRoom;

class RoomManager : public Component, public Single<RoomManager> {
public:
    static constexpr int kOrder = StartOrder::Registries;

    void Join(Room& room);

    // ---- For patients
    Room* GetAvailableRoom() const;
    bool HasAvailableRoom() const;
    Room* GetRandomRoom() const;
    int GetRoomForSpawn() const;
    Room* GetRoomWithType(int index) const;
    Room* GetAvailableNormalRoom() const;
    Room* GetAvailableSurgeryRoom() const;
    Room* GetAvailablePregnatRoom() const;
    int GetPatientType() const;               // the line to serve next: 0 normal, 1 surgery, 2 pregnancy
    int GetPregnatNormalPatientType() const;  // 0 or 2
    XRayCabin* GetAvailableCabin(int stageID) const;
    bool NormalRoomCheck() const;

    // ---- For rich patients
    Room* GetRoomForVip() const;
    int VipGoRoomNumber() const;

    // Where everybody passes on the way to a far department and back; none for the near ones.
    SceneObject* CheckPointTo(int stage) const;

    // ---- For those who carry supplies
    XRayCabin* GetCabinForLoader() const;
    XRayCabin* GetCabinLoaderForHandObject(bool batery) const;

    // ---- For the tip collector
    Room* GetMoneyRoom() const;
    std::vector<Room*> SortMoneyList(std::vector<Room*> rooms) const;  // the fewest tips first
    int TipCount() const;
    int TipCollectToMoney() const;  // what all tips lying about are worth

    std::vector<Ref<Room>> hospitalRoomList;              // in the order in which they were set up
    std::vector<Ref<XRayRoom>> xrayRooms;                 // cabin rooms
    std::vector<Ref<SceneObject>> stageAgentCheckPoints;  // by stage
    std::vector<Ref<ObjectBox>> currentObjectBox;         // opened since a room changed its look
    Ref<RoomUpgradePanel> roomUpgradePanel;               // the one shown last

    void OnCreated() override { BecomeInstance(); }
    void Describe(Report& report) const override;
};
