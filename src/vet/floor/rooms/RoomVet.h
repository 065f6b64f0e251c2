// The treatment rooms of the veterinary hospital.
#pragma once
#include <string>
#include <vector>

#include "engine/StartOrder.h"
#include "mechanics/RoomBase.h"
#include "vet/floor/rooms/RoomLevelVet.h"

class PatientVet;
class RoomCameraVet;
class RoomMoneyVet;

class RoomVet final : public RoomBase {
public:
    static constexpr int kOrder = StartOrder::Rooms;

    enum RoomType : int32_t { NormalRoom = 0, SurgeryRoom = 1, PregnatRoom = 2 };
    enum class DoorType { Normal, LeftDoor, RightDoor };

    // ---- What the scene sets
    RoomType roomType = NormalRoom;
    DoorType doorType = DoorType::Normal;
    bool isFirstRoom = false;  // the one that a new player sees first
    std::vector<RoomLevelVet> normalRoomLevels, surgeryRoomLevels, PregnatRoomLevels;  // by level
    Ref<SceneObject> customerWayPoint, sleepPoint, animalPoint;  // for a patient that got no place
    Ref<SceneObject> cleanSign, dark, doctorSign;
    Ref<SceneObject> surgeryTool;
    Ref<SceneObject> roomCheckPoint;  // at the door: whoever leaves passes here
    std::vector<Ref<SceneObject>> unlocksAfterUpgrade;

    // ---- What goes on
    RoomLevelVet currentRoom;
    std::vector<Ref<PatientVet>> currentPatient;
    Ref<SceneObject> sideMissionItemTransform;  // beside whom the thing is laid down that they wish for
    Ref<RoomMoneyVet> roomMoney;
    Ref<RoomCameraVet> roomCamera;

    // From now on the room looks after the patient, who passes the check point on the way, if there is any.
    void SendPatientThisRoom(PatientVet& patient, SceneObject* checkPoint) {}
    void RoomObjectCleaned(bool isHelper) {}

    // ---- Everybody out
    void RemovePatientAndClean() {}
    void RemovePatientAndCleanVIP() {}

    // ---- Upgrades
    void UpgradeRoom(int newLevel, std::string prefkey) {}
    void DisplayRoomVisual(int materialSelection, bool complated) {}
    void MaterialSelection(int materialSelection) {}

protected:
    bool IsEverythingClean() const override { return true; }
    int PlaceCount() const override { return int(currentRoom.customerPoints.size()); }
};
