// The treatment rooms of the medical and the beauty hospital.
#pragma once
#include <array>
#include <string>
#include <vector>

#include "mechanics/rooms/RoomBase.h"
#include "rooms/RoomLevel.h"

class Patient;
class SurgeryTutorial;
struct RoomKind;
struct RoomVisit;

// Twenty-two kinds in a table, from massage to intensive care. All but the first three come in three looks
// for each of their upgrades.
class Room final : public RoomOf<RoomLevel> {
public:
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
    const char* KindName() const override;
    bool HasChoices() const;  // for each level; the first three kinds are a choice themselves

    // ---- What the scene sets
    // Sets by kind. Kinds 0 to 2 have one for each level; the others one for level 0, three choices for level
    // 1 and three for level 2.
    std::array<std::vector<RoomLevel>, kKindCount> roomLevels;
    bool midRoom = false, staticWall = false;
    Ref<SceneObject> TipHelperPoint;
    Ref<Animator> UpgradeOperationFalseObject;
    std::vector<Ref<SceneObject>> doorList;           // by level
    std::vector<Ref<ModelView>> cleanRenderers;       // dissolve while the room is rebuilt
    std::vector<Ref<SceneObject>> afterCleanObjects;  // entry n comes with level n + 1
    Ref<SceneObject> Panel;                           // the diploma of level 2
    Ref<Particles> roomUpgradeConfetti;
    Ref<SceneObject> WallTexture, scaleDownWall, scaleUpWall, scaleDownWall2, scaleUpWall2;
    std::vector<Ref<SurgeryPoint>> surgeryPoints;  // of all sets
    Ref<SurgeryPoint> surgeryPoint;
    Ref<SceneObject> sideMissionPatientTransform;
    std::vector<Ref<SceneObject>> firstBoxes, secondBoxes;  // gone from level 1 and 2 on

    // ---- What goes on
    int selectIndex = 0;     // sets shown since the last upgrade began
    int roomButtonType = 0;  // the choice that the present set stands for
    int lastIndex = 0;       // the last variant of the walls
    Ref<SceneObject> roomWheelChair, currentRoomDoor;
    Ref<ModelView> dentalChair;  // the one that patients are treated in
    Ref<SurgeryTutorial> _surgeryTutorial;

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
    std::string ChoiceKey(int level) const;  // the card that was taken for a level: "0Room3Level1Material"

    // ---- Patients
    // From now on the room looks after the patient. On their way they pass the check points, if there are
    // any.
    void SendPatientThisRoom(Patient& patient, SceneObject* checkPoint,
                             SceneObject* firstCheckPoint = nullptr);
    Routine ElectricEffectEI(Ref<Patient> patient);
    void ParkWheelChair(SceneObject& own);
    void LeanDentalChair(float back);  // 0: upright, 100: whoever sits in it lies

    void setRoomWall(int index);

    bool IsTreating() const override;
    void OnCreated() override;

protected:
    Care CareGiven() const override;
    const std::vector<RoomLevel>& SetsOf(int kind) const override { return roomLevels[size_t(kind)]; }
    void EnterRegistry() override;

    void PickSet(int materialSelection) override;
    void OpenRoomLevel() override;
    void HasBeenCleaned(bool byPlayer) override;
    void EverybodyLeft() override;
    void Welcome(PatientBase& patient) override;
    void DressFor(PatientBase& patient, bool cabin) override;

    void MakeWayForBuilders() override;
    void OfferLooks() override;
    bool KeepsOldSet() const override;
    void TakeLook(int materialSelection, bool complated) override;
    void LookChanged() override;
    void KeepLook(int materialSelection) override;

private:
    // ---- The set of the present level
    void OpenRoomWalls();
    void startSetWall();
    void DisableBoxes(int currentLevel);
    void ShowDecoration();
    void ShowFinishings();  // of all levels up to the present one

    // ---- A patient's visit
    void Equip(RoomVisit& visit) const;  // with what belongs to the place
    Routine PatientInRoom(RoomVisit visit);
    Routine WalkIn(RoomVisit& visit);
    Routine FulfilWish(Ref<Patient> patient);
    bool HasLostWay(const Patient& patient, const SceneObject& bed) const;
    void ChooseNextStop(RoomVisit& visit);
    Routine SendOn(RoomVisit& visit);
    void SendToStation(Patient& patient, bool wantsDye);
    void SendWheelChairAway();

    Routine OpenChoice();

    Ref<SceneObject> spareWheelChair;
};
