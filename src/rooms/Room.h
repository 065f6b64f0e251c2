// The treatment rooms of the medical and the beauty hospital.
#pragma once
#include <array>
#include <string>
#include <vector>

#include "engine/SceneObject.h"
#include "engine/StartOrder.h"
#include "mechanics/RoomBase.h"
#include "rooms/RoomLevel.h"

class Patient;
struct RoomKind;
struct RoomVisit;
class RoomCamera;
class RoomMoney;
class SurgeryTutorial;

// A room takes patients until its places are full, treats them, and is dirty when the last one has left. It
// opens again when everything in it is clean.
//
// It has a set of furniture for each level and each choice of an upgrade. A level counts from the moment
// the player has chosen; a game that ends before that comes back with the old one.
class Room final : public RoomBase {
public:
    static constexpr int kOrder = StartOrder::Rooms;

    // The kinds of patients have the same numbers.
    enum RoomType : int32_t {
        NormalRoom = 0,
        SurgeryRoom = 1,
        PregnatRoom = 2,
        BreastRoom = 3,
        HairRoom = 4,
        BigButRoom = 5,
        AntiAgingRoom = 6,
        GenderTransformRoom = 7,
        TanningRoom = 8,
        HairRemovalRoom = 9,
        PrimaryCareRoom = 10,
        PhysicalTherapyRoom = 11,
        MaternityRoom = 12,
        PsychiatryRoom = 13,
        PandemicRoom = 14,
        ThematicSurgeryRoom = 15,
        IntensiveCare = 16,
        MassageRoom = 17,
        LipsRoom = 18,
        DentalRoom = 19,
        Dermatology = 20,
        Botox = 21,
    };
    static constexpr int kKindCount = 22;
    const RoomKind& Kind() const;  // what is special about it
    bool HasChoices() const;       // for each level; the first three kinds are a choice themselves

    // ---- What the scene sets
    RoomType roomType = NormalRoom;  // NormalRoom: what the player once made of it
    // Sets by kind. Kinds 0 to 2 have one for each level; the others one for level 0, three choices for level
    // 1 and three for level 2.
    std::array<std::vector<RoomLevel>, kKindCount> roomLevels;
    bool midRoom = false, staticWall = false;
    Ref<SceneObject> TipHelperPoint;
    Ref<SceneObject> customerWayPoint, sleepPoint;  // for a patient that got no place
    Ref<SceneObject> cleanSign, doctorSign;
    Ref<Animator> UpgradeOperationFalseObject;
    std::vector<Ref<SceneObject>> doorList;           // by level
    std::vector<Ref<ModelView>> cleanRenderers;       // dissolve while the room is rebuilt
    std::vector<Ref<SceneObject>> afterCleanObjects;  // entry n comes with level n + 1
    Ref<SceneObject> Panel;                           // the diploma of level 2
    Ref<Particles> roomUpgradeConfetti;
    Ref<SceneObject> WallTexture, scaleDownWall, scaleUpWall, scaleDownWall2, scaleUpWall2;
    std::vector<Ref<SurgeryPoint>> surgeryPoints;  // of all sets
    Ref<SurgeryPoint> surgeryPoint;
    Ref<SceneObject> surgeryTool;
    Ref<SceneObject> sideMissionPatientTransform, sideMissionItemTransform;
    std::vector<Ref<SceneObject>> firstBoxes, secondBoxes;  // gone from level 1 and 2 on

    // ---- What goes on
    RoomLevel currentRoom;
    std::vector<Ref<Patient>> currentPatient;
    bool tipMoneyReady = false;
    bool _playerHasCleaned = false;
    int selectIndex = 0;      // sets shown since the last upgrade began
    int roomButtonType = 0;   // the choice that the present set stands for
    int lastIndex = 0;        // the last variant of the walls
    std::string roomPrefkey;  // the pad that paid for the level
    Ref<SceneObject> roomWheelChair, currentRoomDoor;
    Ref<ModelView> dentalChair;  // the one that patients are treated in
    Ref<RoomMoney> roomMoney;
    Ref<RoomCamera> roomCamera;
    Ref<SurgeryTutorial> _surgeryTutorial;

    Event<> OnRoomUpgradeFinished;

    // ---- What is shown of an upgrade; nothing of it changes the room's state
    void StartUpgradeSound();
    Routine openDoor();                           // the old door goes, the new one comes
    Routine diplomaOpenIE();                      // new decoration
    void PanelOpen();                             // the diploma drops in
    Routine Lvl3DisolveActive();                  // the wallpaper of the last level
    Routine CleanObjectsAnimation(bool instant);  // what the builders left vanishes
    void BricksOpen();                            // walls slide
    Routine moveCleanParticle();
    Routine RoomSpawnAnimation();  // furniture drops into place, piece by piece

    const std::vector<RoomLevel>& GetRoomLevels() const;
    // "RoomLevel" of room 3 in the medical hospital: "0RoomLevel3"
    std::string Key(std::string_view name) const;
    std::string ChoiceKey(int level) const;  // the card that was taken for a level: "0Room3Level1Material"

    // ---- Patients
    // From now on the room looks after the patient. On their way they pass the check points, if there are
    // any.
    void SendPatientThisRoom(Patient& patient, SceneObject* checkPoint,
                             SceneObject* firstCheckPoint = nullptr);
    Routine RoomCheckOut(int place);  // somebody leaves; the last one leaves a dirty room
    void RoomObjectCleaned(bool isHelper, bool instant);
    Routine ElectricEffectEI(Ref<Patient> patient);
    void ParkWheelChair(SceneObject& own);
    void PullSurgeryTool();
    void PushSurgeryTool();
    void LeanDentalChair(float back);  // 0: upright, 100: whoever sits in it lies

    // ---- Everybody out, for somebody rich or for the builders
    void RemovePatientAndClean();
    void RemovePatientAndCleanVIP();
    void RemoveCurrentCustomer();
    void RemoveObjectsFromJobs();
    void CleanRoom();
    void CleanRoomVIP();

    // ---- Upgrades
    void UpgradeRoom(int newLevel, std::string prefkey);
    // Shows what a choice would look like, or with `complated` takes it.
    void DisplayRoomVisual(int materialSelection, bool complated, bool blockCamera);
    void MaterialSelection(int materialSelection, bool blockCamera);
    void setRoomWall(int index);

    void OnCreated() override;
    void Describe(Report& report) const override;

protected:
    bool IsEverythingClean() const override;
    int PlaceCount() const override { return int(currentRoom.customerPoints.size()); }

private:
    // ---- The set of the present level
    void PickSet(int materialSelection);
    void EnterRegistry();
    void OpenLine() const;
    void OpenRoomLevel();
    void PaintByCard(int materialSelection);
    void OpenRoomWalls();
    void startSetWall();
    void DisableBoxes(int currentLevel);
    void ShowDecoration();
    void ShowFinishings();  // of all levels up to the present one
    Routine RestoreCleanliness();
    void BecomeDirty();

    // ---- A patient's visit
    void LeaveWish(Patient& patient);  // to the next one
    RoomVisit MakeVisit(Patient& patient, int place);
    void ReportNoPlace(const Patient& patient) const;
    void Receive(const RoomVisit& visit);
    Routine PatientInRoom(RoomVisit visit);
    void Welcome(Patient& patient);
    Routine WalkIn(RoomVisit& visit);
    Routine FulfilWish(Ref<Patient> patient);
    bool HasLostWay(const Patient& patient, const SceneObject& bed) const;
    void ChooseNextStop(RoomVisit& visit);
    Routine SendOn(RoomVisit& visit);
    Routine SendToCabin(RoomVisit& visit);
    void SendToStation(Patient& patient, bool wantsDye);
    void LosePatient(const RoomVisit& visit);
    void Forget(const Patient* patient);
    void HidePoints();
    void SendWheelChairAway();
    void ClearOut(void (Room::*cleanUp)());

    // ---- An upgrade
    void TakeKind(int materialSelection, bool complated);
    Routine OpenChoice();
    void ReportUpgrade(int materialSelection);

    Ref<SceneObject> spareWheelChair;
};
