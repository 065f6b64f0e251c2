// The treatment rooms of the veterinary hospital.
#pragma once
#include "mechanics/rooms/RoomBase.h"
#include "vet/floor/rooms/RoomLevelVet.h"

class PatientVet;
class XRayCabinVet;

// The pet lies down, is treated as the room's kind says, and goes back on its leash. The owner stands by all
// the while: who takes one of them away takes both.
class RoomVet final : public RoomOf<RoomLevelVet> {
public:
    enum RoomType : int32_t { NormalRoom = 0, SurgeryRoom = 1, PregnatRoom = 2 };
    enum class DoorType { Normal, LeftDoor, RightDoor };

    // ---- What the scene sets
    DoorType doorType = DoorType::Normal;
    bool isFirstRoom = false;  // a new player sees it open
    std::vector<RoomLevelVet> normalRoomLevels, surgeryRoomLevels, PregnatRoomLevels;  // by level
    Ref<SceneObject> animalPoint;                       // where a healed pet waits that got no place
    Ref<SceneObject> roomCheckPoint;                    // at the door: whoever leaves passes here
    std::vector<Ref<SceneObject>> unlocksAfterUpgrade;  // come with a surgery or pregnancy room

    // From now on the room looks after the patient, who passes the check point on the way, if there is any.
    void SendPatientThisRoom(PatientVet& patient, SceneObject* checkPoint);

    const char* KindName() const override;
    bool IsTreating() const override;

protected:
    const std::vector<RoomLevelVet>& SetsOf(int kind) const override;
    Care CareGiven() const override { return Care(roomType); }
    double SecondsUntilOpen() const override;
    void EnterRegistry() override;
    void SoilThings() override;
    // Also what happens as by magic.
    bool IsPlayersWork(bool isHelper, bool instant) const override { return !isHelper; }
    void LookChanged() override;
    void MakeWayForBuilders() override;
    void OfferLooks() override;

private:
    struct Visit : RoomStay {
        Ref<PatientVet> patient;
        Ref<SceneObject> animalPoint;
        Ref<SurgeryPointVet> surgeryPoint;
    };
    Routine PatientInRoom(Visit visit);
    void LieDown(const Visit& visit);
    Routine Treat(Visit visit);
    void ShowFirstTime();
    Routine GetUp(Visit visit);
    Routine SendOn(Visit visit, Ref<XRayCabinVet> cabin);
    bool SendToPetPlace(PatientVet& patient);
    void CheckUpgradeUnlocks();
};
