#include "staff/Helper.h"

#include <algorithm>

#include "engine/Animator.h"
#include "engine/Log.h"
#include "engine/NavAgent.h"
#include "engine/Random.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Tween.h"
#include "floor/Patient.h"
#include "mechanics/MusicBox.h"
#include "mechanics/ProgressBase.h"
#include "people/Figure.h"
#include "people/PlayerIK.h"
#include "rooms/Room.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "staff/HelperManager.h"

const StaffSettings& Helper::Settings() const {
    static constexpr StaffSettings settings{.firstSearch = 0.1f, .tripSeconds = 1.5f};
    return settings;
}

// ---- The first moments

std::string Helper::FirstWalkKey() const {
    return (isDoctor ? "isDocUnlockAnimShowed" : "isNurseUnlockAnimShowed") + std::to_string(index) +
           std::to_string(Hospital().Index());
}

Routine Helper::StartUp() {
    if (isDoctor) SetSurgeryPoints();
    isUnlockAnimShowed = Store().Has(FirstWalkKey());
    co_await HelperBase::StartUp();
}

void Helper::JoinBoard() {
    if (auto* board = HelperManager::Instance()) board->allHelpers.push_back(*this);
    if (!isUnlockAnimShowed) CallLater(2, [this] { EndLookAround(); });
}

void Helper::EndLookAround() {
    isUnlockAnimShowed = true;
    Store().SetInt(FirstWalkKey(), 1);
}

// Those of every set that a room can have; only the points of the present one are ever shown.
void Helper::SetSurgeryPoints() {
    assignedSurgerys.clear();
    for (const Ref<Room>& room : rooms)
        for (size_t kind = Room::SurgeryRoom; room && kind < room->roomLevels.size(); kind++)
            for (const RoomLevel& set : room->roomLevels[kind])
                assignedSurgerys.insert(assignedSurgerys.end(), set.surgeryPoints.begin(),
                                        set.surgeryPoints.end());
}

// ---- Finding work

bool Helper::FindJob() {
    if (isDoctor) {
        nextSurgery = LookForSurgery();
        return bool(nextSurgery);
    }
    auto* board = HelperManager::Instance();
    if (!board) return false;
    RoomObject* job = isPremium ? board->LookForAJobPremium(*this, Hospital().Progress().currentLevel)
                                : board->LookForAJob(*this);
    if (job) MoveToRoomObject(*job);
    return busy;
}

// Booked before the walk, or two nurses would head for the same bed.
void Helper::MoveToRoomObject(RoomObject& roomObject) {
    if (busy) return;
    busy = true;
    nextRoomObject = roomObject;
    roomObject.currentHelper = *this;
    if (isPremium) HelperManager::Instance()->WorkingListStatus(*this, roomObject.stageID, true);
}

SurgeryPoint* Helper::LookForSurgery() const {
    auto* board = HelperManager::Instance();
    auto isTaken = [&](const SurgeryPoint& point) {
        return board && std::any_of(board->allHelpers.begin(), board->allHelpers.end(), [&](auto& other) {
                   return other && other != this && other->IsHeadingFor(point);
               });
    };
    SurgeryPoint* nearest = nullptr;
    float shortest = 0;
    for (const Ref<SurgeryPoint>& point : assignedSurgerys) {
        if (!point || !point->IsActive() || point->playerIn || point->helperSurgeon) continue;
        if (HasGivenUp(*point)) continue;
        float distance = glm::distance(point->Object().Position(), Object().Position());
        if ((nearest && distance >= shortest) || isTaken(*point)) continue;
        nearest = point.Get(), shortest = distance;
    }
    return nearest;
}

bool Helper::IsJobOpen() const {
    if (nextSurgery) return nextSurgery->IsActive() && !nextSurgery->playerIn;
    const Ref<RoomObject>& job = nextRoomObject;
    return job && job->IsActive() && !job->playerIn && !job->cleaned && !job->helperCleaning;
}

Component* Helper::Job() const {
    if (nextSurgery) return nextSurgery.Get();
    return nextRoomObject.Get();
}

Vector3 Helper::JobPlace() const {
    if (nextSurgery) return nextSurgery->Object().Position();
    const Ref<SceneObject>& place = nextRoomObject->helperPosition;
    return place ? place->Position() : nextRoomObject->Object().Position();
}

void Helper::EndJob() {
    if (nextRoomObject) {
        if (nextRoomObject->currentHelper == this) nextRoomObject->currentHelper = nullptr;
        auto* board = HelperManager::Instance();
        if (isPremium && board) board->WorkingListStatus(*this, nextRoomObject->stageID, false);
    }
    nextRoomObject = currentRoomObject = nullptr;
    nextSurgery = currentSurgeryObject = nullptr;
}

// ---- Working

Routine Helper::SetOut() {
    if (!isUnlockAnimShowed) {
        co_await Seconds(isDoctor ? 3 : 2);
        EndLookAround();
    }
    PlayMusic(true);
    if (musicBox) musicBox->Close();
}

Routine Helper::Work() { return nextSurgery ? Operate() : Clean(); }

Routine Helper::Clean() {
    currentRoomObject = nextRoomObject;
    animator->SetWhole("nurseIndex", index);
    animator->SetFlag("clean", true);
    lookFill(*currentRoomObject);
    ShowTools(true);
    PlayMusic(false);
    co_await currentRoomObject->HelpeCleaning(isPremium);
    currentRoomObject = nullptr;
    animator->SetFlag("clean", false);
    ShowTools(false);
    PlayMusic(true);
}

Routine Helper::Operate() {
    constexpr int kSecondDoctor = 101;  // has a way of his own to stand at beds on the right
    currentSurgeryObject = nextSurgery;
    if (const Ref<Patient>& patient = currentSurgeryObject->currentPatient)
        LookLevelTo(Object(), patient->Object().Position(), 0);
    animator->SetWhole("doctorIndex", index);
    if (Hospital().Index() == kMedicalHospital && index == kSecondDoctor && currentSurgeryObject->parentRoom)
        animator->SetFlag("isRightRoom", currentSurgeryObject->parentRoom->rightRoom);
    animator->SetFlag("work", true);
    co_await currentSurgeryObject->StartHelperSurgeon();
    animator->SetFlag("work", false);
    currentSurgeryObject = nullptr;
}

void Helper::lookFill(const RoomObject& roomObject) {
    const SceneObject& thing = roomObject.fillImage ? roomObject.fillImage->Object() : roomObject.Object();
    LookLevelTo(Object(), thing.Position(), 0.5);
}

void Helper::ShowTools(bool shown) {
    constexpr float kStick = 1.5f;
    if (PrimaryCleaningStick) ScaleTo(*PrimaryCleaningStick, shown ? kStick : 0, 0.1).With(Ease::Linear);
    if (!isPremium) return;
    int workType = shown ? Random::Range(0, 3) : 0;
    if (shown) animator->SetWhole("workType", workType);
    for (const Ref<SceneObject>& sparks : {rHandPowder, lHandPowder}) {
        if (!sparks) continue;
        if (!shown) {
            PopOut(*sparks, 0.5);
        } else if (sparks == rHandPowder || workType == 2) {
            PopIn(*sparks, 0.4);
        }
    }
}

void Helper::Rest() {
    HelperBase::Rest();
    if (!isPremium) animator->SetWhole("idleType", Random::Range(1, 5));
    animator->SetWhole(isDoctor ? "doctorIndex" : "nurseIndex", index);
}

// Hidden in the middle of its work: what is begun stays for the next one.
void Helper::OnHidden() {
    if (currentRoomObject) currentRoomObject->HelperLeft();
    if (currentSurgeryObject) currentSurgeryObject->HelperLeft();
    if (animator) {
        animator->SetFlag("clean", false);
        animator->SetFlag("work", false);
    }
    HelperBase::OnHidden();
}

// ---- A new level

// Stops, turns to the player and changes clothes in a cloud; the work waits meanwhile.
Routine Helper::SetHelperVisual(int helperLevel) {
    int level = helperLevel < 0 ? Level() : helperLevel;
    bool isUpgrade = !isFirstVisual;
    if (isUpgrade) {
        co_await Seconds(0.6);
        agent->speed = 0;
        animator->Fire("upgrade");
        PauseWork(true);
        if (PrimaryCleaningStick) PrimaryCleaningStick->SetLocalScale(0);
        if (staffIK && staffIK->headLookObj) {
            co_await Seconds(0.15);
            co_await LookLevelTo(Object(), staffIK->headLookObj->Position(), 0.3);
            LookUp(true);
        }
    } else {
        co_await PhysicsStep();
        Dress(level);
    }
    co_await Seconds(0.2);
    PopParticle(true);
    co_await Seconds(0.1);
    Dress(level);
    isFirstVisual = false;
    co_await Seconds(0.7);

    if (isUpgrade) PauseWork(false);
    LookUp(!animator->Flag("walk"));
    SetHelperSpeed();
}

void Helper::PauseWork(bool pauses) {
    ResumableWork* work = currentRoomObject      ? &currentRoomObject->Work()
                          : currentSurgeryObject ? &currentSurgeryObject->work
                                                 : nullptr;
    if (!work) return;
    if (pauses) return work->Pause();
    work->Resume();
    if (currentRoomObject) {
        lookFill(*currentRoomObject);
        ShowTools(true);
    } else if (const Ref<Patient>& patient = currentSurgeryObject->currentPatient) {
        LookLevelTo(Object(), patient->Object().Position(), 0.5);
    }
}

// In the beauty hospital the first upgrades of some come with a tour of their own.
bool Helper::WantsVisit(int level, bool helperShow) const {
    if (Hospital().Index() == kMedicalHospital) return !helperShow;
    bool hasTour = level == 1 && (index == 1 || index == 4 || index == 7);
    Log::Info("upgradeHelper focus {} index = {}-- upgradeLevel = {}", hasTour ? "yapmadı ---" : "yaptı +++",
              index, level);
    return !hasTour;
}

void Helper::Describe(Report& report) const {
    HelperBase::Describe(report);
    report("cleans", bool(currentRoomObject))("operates", bool(currentSurgeryObject));
}
