// The common half of treatment rooms for people and for pets.
#pragma once
#include <array>
#include <string>
#include <string_view>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "engine/StartOrder.h"
#include "mechanics/rooms/RoomLevelBase.h"

class PatientBase;
class RoomCameraBase;
class RoomMoneyBase;
class RoomObjectBase;
class SurgeryPointBase;

// The care that a room gives its patients.
enum class Care : uint8_t {
    Rest,     // heals by lying there
    Surgery,  // an operation, with a curtain
    Birth,
    Station,  // everything else that a doctor does
};

// One patient's place in a room.
struct RoomStay {
    int place = -1;
    Ref<SceneObject> checkPoint;  // on the way
    Ref<SceneObject> walkPoint, bed;
};

// A treatment room: places for patients, objects that get dirty, and a level. It takes patients until its
// places are full, treats them, and takes the next ones when everything in it is clean.
//
// It has a set of furniture for each level and each choice of an upgrade. A level counts from the moment the
// player has chosen; a game that ends before that comes back with the old one.
class RoomBase : public Component {
public:
    static constexpr int kOrder = StartOrder::Rooms;
    static constexpr int kMostPlaces = 3;

    // ---- What the scene sets
    bool rightRoom = false;  // its door is in the west: turns are mirrored
    Ref<SceneObject> roomUpgradePanelCamTarget;
    Ref<SceneObject> customerWayPoint, sleepPoint;  // for a patient that got no place
    Ref<SceneObject> cleanSign, doctorSign;
    Ref<SceneObject> surgeryTool;
    Ref<SceneObject> sideMissionItemTransform;

    // ---- What goes on
    int StateID = 0;  // of the hospital
    // The kind that it treats. The first three kinds are themselves what the player chooses from: normal,
    // surgery and pregnancy.
    int32_t roomType = kNormalKind;
    int roomIndex = 0, roomLevel = 0, stageID = 0;
    int roomPatientCounter = 0;  // patients who have a place
    bool available = false;      // may be given a new patient
    bool roomFull = false;       // every place is taken
    bool upgradeDone = false;    // the set of the present level stands
    bool sideMissionEnd = true;  // false while a patient with a mission is inside
    bool clean = false;
    bool tipMoneyReady = false;      // nobody has left a tip since it was clean
    bool _playerHasCleaned = false;  // since the last patient came
    std::string roomPrefkey;         // the pad that paid for the level
    std::vector<Ref<PatientBase>> currentPatient;
    Ref<RoomMoneyBase> roomMoney;
    Ref<RoomCameraBase> roomCamera;

    static inline Event<> OnPatientTreated;  // somebody is well, and leaves one of the rooms
    Event<int> OnRoomSetup, OnRoomUpgraded;  // both tell the level
    Event<> OnRoomUpgradeFinished;

    // "RoomLevel" of room 3 in the medical hospital: "0RoomLevel3"
    std::string Key(std::string_view name) const;
    virtual const char* KindName() const = 0;

    // ---- Who may come
    // Upgraded, and every shown object is clean.
    bool CheckRoomAvailable() const;
    // Still open for a patient it was promised to: nobody rich has claimed it, and no builders work there.
    bool HasPlace() const { return !roomFull && CheckRoomAvailable(); }
    int PlaceCount() const { return int(Now().customerPoints.size()); }
    // Promised to a line, so nobody else is sent there. When nobody went after all, it is given back.
    void Reserve() { available = false; }
    void GiveBack() {
        if (!IsAnybodyInside()) available = CheckRoomAvailable();
    }

    // ---- Clean and dirty
    void RoomObjectCleaned(bool isHelper, bool instant);  // by magic: `instant`
    Routine RoomCheckOut(int place);                      // somebody leaves; the last one leaves a dirty room
    void CleanRoom();
    void CleanRoomVIP();

    // ---- Everybody out, for somebody rich or for the builders
    void RemovePatientAndClean() { ClearOut(&RoomBase::CleanRoom); }
    void RemovePatientAndCleanVIP() { ClearOut(&RoomBase::CleanRoomVIP); }
    void RemoveCurrentCustomer();
    void RemoveObjectsFromJobs();  // nobody need clean what is still dirty

    // ---- Upgrades
    void UpgradeRoom(int newLevel, std::string prefkey);
    // Shows what a choice would look like, or with `complated` takes it. `blockCamera`: it looks there
    // already.
    void DisplayRoomVisual(int materialSelection, bool complated, bool blockCamera = true);
    void MaterialSelection(int materialSelection, bool blockCamera = true);

    // ---- Under treatment
    virtual bool IsTreating() const = 0;  // right now: machines are on
    // Behind a curtain, with a tool that rolls up. Ends when a doctor has done the work at the point.
    Routine Operate(Ref<PatientBase> patient, Ref<SurgeryPointBase> point);
    static Routine DoctorIsDone(Ref<SurgeryPointBase> point);
    void PullSurgeryTool();
    void PushSurgeryTool();
    static void SetCurtain(const PatientBase& patient, bool closed);
    void TakeTip(PatientBase& patient);

    void OnCreated() override;
    void Describe(Report& report) const override;

protected:
    static constexpr int32_t kNormalKind = 0, kSurgeryKind = 1, kPregnancyKind = 2;
    static constexpr int kNoPlace = -1;

    // ---- What each hospital's rooms say about themselves
    virtual Care CareGiven() const = 0;
    virtual const RoomLevelBase& Now() const = 0;       // the set that stands
    virtual bool TakeSet(int kind, size_t number) = 0;  // false: there is none
    virtual size_t ThingCount() const = 0;
    virtual RoomObjectBase* Thing(size_t number) const = 0;
    virtual SurgeryPointBase* WorkPlace(int place) const = 0;  // none beyond the last
    virtual void EnterRegistry() = 0;
    virtual void OfferLooks() = 0;  // the player chooses how the new level looks

    virtual double SecondsUntilOpen() const { return 0; }
    virtual void PickSet(int materialSelection);  // of the present level
    virtual void OpenRoomLevel();
    virtual bool KeepsOldSet() const { return false; }  // while the first new look is shown
    virtual void TakeLook(int materialSelection, bool complated);
    virtual void LookChanged() {}
    virtual void KeepLook(int materialSelection) {}  // the one that was chosen
    virtual void MakeWayForBuilders() {}
    virtual void HasBeenCleaned(bool byPlayer) {}
    virtual void EverybodyLeft() {}
    virtual bool IsPlayersWork(bool isHelper, bool instant) const { return !isHelper && !instant; }
    virtual void SoilThings();
    static void Soil(RoomObjectBase& thing);

    // ---- Patients
    // Gives them a place, and the whole room to those who need it.
    RoomStay Admit(PatientBase& patient, SceneObject* checkPoint);
    // From now on the room looks after them. When they are taken away, the visit ends wherever it is, and the
    // room goes on.
    void Receive(PatientBase& patient, const RoomStay& stay, Routine visit);
    virtual void Welcome(PatientBase& patient) {}
    void LetThrowMoney(PatientBase& patient);  // somebody rich
    void LosePatient(Ref<PatientBase> patient, int place);
    void Forget(const PatientBase* patient);

    // Into a cabin or the line before it. Home when that line is too long.
    template <class Cabin, class Patient>
    Routine SendToCabin(Ref<Cabin> cabin, Ref<Patient> patient, Ref<SceneObject> checkPoint);
    virtual void DressFor(PatientBase& patient, bool cabin) {}  // else for the way home
    // Past the check point; whoever is still there then is no longer the room's.
    Routine LeaveRoom(Ref<PatientBase> patient, Ref<SceneObject> checkPoint);

    // ---- Places
    // The last place that nobody had since the room was clean, then the one before; none is left when the
    // room is full.
    int TakePlace();
    int TakeWholeRoom();          // nobody else comes in
    void LeavePlace(int place);   // its patient is treated; it is used until the room is clean
    void ReturnPlace(int place);  // its patient never came
    void OpenPlaces();            // clean again: all but those where somebody still is
    void EmptyPlaces();           // nobody is left
    bool IsAnybodyInside() const { return roomPatientCounter > 0; }

    void BecomeDirty();
    void HidePoints();

private:
    enum class Place : uint8_t { Free, Taken, Used };
    void Count();

    void Open();
    void OpenLine() const;

    template <class Act>
    void ForThings(Act act) const;  // those that are shown
    int StoredUpToTwo(std::string_view name) const;
    void EndWish(bool isUpgraded = false);  // there is no more time for it
    void PaintByCard(int materialSelection);
    Routine RestoreCleanliness();
    void ReportNoPlace(const PatientBase& patient) const;
    void ClearOut(void (RoomBase::*cleanUp)());

    std::array<Place, kMostPlaces> places{};
};

template <class Cabin, class Patient>
Routine RoomBase::SendToCabin(Ref<Cabin> cabin, Ref<Patient> patient, Ref<SceneObject> checkPoint) {
    constexpr int kLongestLine = 2;
    int waiting = cabin->parentRoom ? int(cabin->parentRoom->waitingPatients.Count()) : 0;
    bool isCharged = cabin->batteryLife > 0;
    bool goesIn = waiting == 0 && !cabin->working && isCharged;
    bool waits = !goesIn && !isCharged && waiting <= kLongestLine;
    DressFor(*patient, goesIn || waits);
    if (!goesIn && !waits) {
        co_await LeaveRoom(patient, checkPoint);
        if (patient && patient->IsActive()) patient->Run(patient->SendToExit(true));
        co_return;
    }
    Forget(patient.Get());
    if (goesIn)
        cabin->SendPatientHere(*patient);
    else
        cabin->parentRoom->SendPatientHere(*patient);
}

// A room whose sets hold the classes of one hospital.
template <class Set>
class RoomOf : public RoomBase {
public:
    Set currentRoom;  // the one that stands

protected:
    virtual const std::vector<Set>& SetsOf(int kind) const = 0;  // by level, and by choice where there is one

    const RoomLevelBase& Now() const override { return currentRoom; }
    bool TakeSet(int kind, size_t number) override {
        const auto& sets = SetsOf(kind);
        if (number >= sets.size()) return false;
        currentRoom = sets[number];
        return true;
    }
    size_t ThingCount() const override { return currentRoom.roomObjects.size(); }
    RoomObjectBase* Thing(size_t number) const override { return currentRoom.roomObjects[number].Get(); }
    SurgeryPointBase* WorkPlace(int place) const override {
        return AtPlace(currentRoom.surgeryPoints, place).Get();
    }
};
