// The treatment rooms and cabin rooms of the medical and the beauty hospital.
#pragma once
#include "mechanics/rooms/RoomRegistry.h"

class ObjectBox;
class Room;
class RoomUpgradePanel;
class XRayCabin;
class XRayRoom;

class RoomManager final : public RoomRegistry<Room, XRayRoom, XRayCabin>, public Single<RoomManager> {
public:
    // ---- For patients
    Room* GetAvailableRoom() const;  // any
    bool HasAvailableRoom() const;
    Room* GetRandomRoom() const;
    int GetRoomForSpawn() const;
    Room* GetRoomWithType(int index) const;  // the first
    Room* GetAvailableNormalRoom() const;
    Room* GetAvailableSurgeryRoom() const;
    Room* GetAvailablePregnatRoom() const;

    // ---- For rich patients
    Room* GetRoomForVip() const;
    int VipGoRoomNumber() const;

    // ---- For those who carry supplies
    XRayCabin* GetCabinLoaderForHandObject(bool batery) const;

    // ---- For the tip collector
    int TipCount() const;

    std::vector<Ref<ObjectBox>> currentObjectBox;  // opened since a room changed its look
    Ref<RoomUpgradePanel> roomUpgradePanel;        // the one shown last

    void OnCreated() override { BecomeInstance(); }
    void Describe(Report& report) const override;

protected:
    int FirstFarStage() const override { return 2; }
};
