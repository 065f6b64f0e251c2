// The treatment rooms of the veterinary hospital.
#pragma once
#include "mechanics/RoomBase.h"
#include "vet/floor/rooms/RoomLevelVet.h"

class PatientVet;

class RoomVet : public RoomOf<RoomLevelVet> {
public:
    enum RoomType : int32_t { NormalRoom = 0, SurgeryRoom = 1, PregnatRoom = 2 };
    enum class DoorType { Normal, LeftDoor, RightDoor };

    // ---- What the scene sets
    DoorType doorType = DoorType::Normal;
    bool isFirstRoom = false;  // the one that a new player sees first
    std::vector<RoomLevelVet> normalRoomLevels, surgeryRoomLevels, PregnatRoomLevels;  // by level
    Ref<SceneObject> animalPoint;     // where a pet waits that got no place
    Ref<SceneObject> roomCheckPoint;  // at the door: whoever leaves passes here
    std::vector<Ref<SceneObject>> unlocksAfterUpgrade;

    // From now on the room looks after the patient, who passes the check point on the way, if there is any.
    void SendPatientThisRoom(PatientVet& patient, SceneObject* checkPoint) {}
};
