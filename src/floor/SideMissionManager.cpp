#include "floor/SideMissionManager.h"

#include <utility>

#include "economy/MoneyGemUICanvas.h"
#include "engine/Animator.h"
#include "engine/Log.h"
#include "engine/Parts.h"
#include "engine/Random.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/World.h"
#include "engine/interface/Image.h"
#include "features/DailyQuests.h"
#include "floor/ItemStation.h"
#include "floor/Patient.h"
#include "floor/SideMissionDropPoint.h"
#include "guidance/TutorialManager.h"
#include "mechanics/CameraDirector.h"
#include "mechanics/HandStackBase.h"
#include "mechanics/OwedMoney.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/ProgressBase.h"
#include "rooms/Room.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomManager.h"
#include "services/Reward.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

void SideMissionManager::OnCreated() { BecomeInstance(); }

void SideMissionManager::OnShown() {
    isControlGroup = World::Get().ActiveScene().name == "ThematicHospitalSceneControl";
    AwaitNext();
}

void SideMissionManager::AwaitNext() {
    if (isControlGroup && !sideMissionReady && !countDown.IsRunning()) countDown = Run(MissionCountDown());
}

Routine SideMissionManager::MissionCountDown() {
    if (Store().Has("firstSideMission")) {
        co_await Seconds(waitTime);
    } else {
        co_await Until([this] { return firstMission; });
        co_await Seconds(DatabaseController::CooldownOf("first_side_mission"));
    }
    sideMissionReady = true;
}

bool SideMissionManager::GiveWish(Patient& patient, const Room& room) {
    constexpr int kLeavesOneForVips = 2;
    if (!Instance() || !Instance()->sideMissionReady || !room.Kind().allowsWishes ||
        RoomManager::Instance()->VipGoRoomNumber() < kLeavesOneForVips)
        return false;
    Instance()->sideMissionReady = false;
    return patient.sideMission = true;
}

void SideMissionManager::DisableAllMission() {
    if (isControlGroup) StopRoutines();
}

// ---- Which one

SideMissionManager::MissionType SideMissionManager::SelectMission() {
    int level = Hospital().Progress().currentLevel;
    return Hospital().Index() == kMedicalHospital ? SelectForMedical(level) : SelectForBeauty(level);
}

SideMissionManager::MissionType SideMissionManager::SelectForMedical(int level) {
    using enum MissionType;
    if (level <= 2 || (level == 3 && !IsShown(Star4Enables))) return Electric;
    if (level >= 4 && IsShown(Star5Enables)) {
        constexpr MissionType kInTurn[] = {Electric, Pill, Food};
        return kInTurn[missionCount++ % 3];
    }
    level4Food = !level4Food;
    return level4Food ? Food : Electric;
}

SideMissionManager::MissionType SideMissionManager::SelectForBeauty(int level) {
    using enum MissionType;
    if (level <= 1) return Cream;
    if (level <= 3) {
        if (!IsShown(Star3Enables)) return Cream;
        level3Perfume = !level3Perfume;
        return level3Perfume ? Perfume : Cream;
    }
    if (level >= 10 && IsShown(Star5Enables)) {
        constexpr MissionType kInTurn[] = {Cream, Mirror, Perfume};
        return kInTurn[missionCount++ % 3];
    }
    if (level >= 10) {
        level4Food = !level4Food;
        return level4Food ? Perfume : Cream;
    }
    return Rotate(level, level == 9 && IsShown(Star10Enables));
}

SideMissionManager::MissionType SideMissionManager::Rotate(int level, bool hasMirrors) {
    struct Step {
        MissionType gives;
        missionForLevel next;
    };
    using enum MissionType;
    using Next = missionForLevel;
    // By the state: cream, perfume, pill, mirror.
    static constexpr Step kFew[] = {{Cream, Next::Perfume}, {}, {Perfume, Next::Cream}, {}};
    static constexpr Step kMore[] = {{Cream, Next::Pill}, {Perfume, Next::Cream}, {Pill, Next::Perfume}, {}};
    static constexpr Step kAll[] = {
        {Perfume, Next::Mirror}, {Pill, Next::Cream}, {Mirror, Next::Perfume}, {Cream, Next::Pill}};
    bool hasFew = level <= 8 && !IsShown(Star5Enables);
    const Step* steps = hasMirrors ? kAll : hasFew ? kFew : kMore;
    bool isInTurn =
        hasMirrors || (levelMission != Next::Mirror && !(hasFew && levelMission == Next::Perfume));
    if (isInTurn) {
        const Step& step = steps[size_t(levelMission)];
        levelMission = step.next;
        return step.gives;
    }
    MissionType possible[8];  // what some station hands out: nobody waits for a thing that doesn't exist
    int count = 0;
    for (int kind = 0; kind < std::min(level, int(std::size(possible))); kind++)
        if (FindSource(MissionType(kind))) possible[count++] = MissionType(kind);
    return count > 0 ? possible[Random::Range(0, count)] : Cream;
}

SceneObject* SideMissionManager::FindSource(MissionType mission) const {
    SceneObject* source = nullptr;
    for (auto* station : World::Get().FindAll<ItemStation>())
        if (int(station->type) == int(mission)) source = &station->Object();
    return source;
}

std::optional<PlayerCall> SideMissionManager::CallPlayer() const {
    if (!sideMissionStarted || !currentMissionTransform) return {};
    std::string_view wish = ItemStation::NameOf(ItemStation::ItemType(currentMission));
    bool isCarried = Hospital().Hand().FindCarried(wish);
    return PlayerCall{.place = currentMissionTransform->Position(),
                      .urgency = Urgency::Wish,
                      .lacks = isCarried ? std::string_view() : wish};
}

// ---- A mission

Routine SideMissionManager::SideMission(Ref<Room> targetRoom, Ref<Patient> patient) {
    if (!isControlGroup || !targetRoom || !patient) co_return;
    currentRoom = targetRoom;
    patient->Object().SetParent(&targetRoom->Object());
    currentMission = SelectMission();
    Log::Warning("current mission :{}", ItemStation::NameOf(ItemStation::ItemType(currentMission)));
    WelcomePatient(*targetRoom, *patient);
    co_await StartBringItemMission(targetRoom);
}

// Who needs a shock lies down for it, the others stand and wave.
void SideMissionManager::WelcomePatient(const Room& room, Patient& patient) {
    const auto& beds = room.currentRoom.sleepPoints;
    bool liesDown = currentMission == MissionType::Electric && !beds.empty();
    Ref<SceneObject> place = liesDown ? beds.front() : room.sideMissionPatientTransform;
    if (place) {
        JumpTo(patient.Object(), place->Position(), 0.5f, 1, 0.25).With(Ease::Linear);
        RotateTo(patient.Object(), place->Rotation(), 0.25);
    }
    if (!patient.animator) return;
    if (!liesDown) patient.animator->SetFlag("healty", true);
    patient.animator->Fire(liesDown ? "goSleep" : "wave");
}

Routine SideMissionManager::StartBringItemMission(Ref<Room> targetRoom) {
    int mission = finished;
    auto isOver = [this, mission, targetRoom] { return mission != finished || !targetRoom; };
    sideMissionStarted = true;
    AddDropPoint(*targetRoom);
    co_await Seconds(1.1);
    if (isOver()) co_return;
    ShowWish(*targetRoom);
    co_await Seconds(4.1);
    if (isOver()) co_return;
    if (missionNavigatorParent) {
        missionNavigatorParent->Show();
        ScaleTo(*missionNavigatorParent, 1, 0.5).With(Ease::InOutBack);
    }
    OnSideMissionAssigned(currentMission);
    co_await Until([this, isOver] { return missionSuccess || isOver(); });
    if (!isOver()) afterSuccess(*targetRoom);
}

void SideMissionManager::AddDropPoint(Room& room) {
    SceneObject& dropPoint = dropPointTemplate->Clone(&room.Object());
    if (room.sideMissionItemTransform) dropPoint.SetPosition(room.sideMissionItemTransform->Position());
    dropPoint.Need<SideMissionDropPoint>().type = currentMission;
    dropPoint.Show();
    currentMissionTransform = dropPoint;
}

void SideMissionManager::ShowWish(const Room& room) {
    currentSprite = missionSprites[size_t(currentMission)];
    for (const auto& icon : {missionNavigatorImage, missionImage})
        if (icon) icon->icon = currentSprite;
    currentMissionSourceTransform = FindSource(currentMission);
    if (room.currentPatient.empty() || !room.currentPatient.front()) return;
    const Ref<PatientBase>& patient = room.currentPatient.front();
    if (missionPanel) {
        missionPanel->SetPosition(patient->Object().Position() + kUp * 2.0f);
        missionPanel->Show();
    }
    if (auto* tutorial = TutorialManager::Instance())
        tutorial->Run(tutorial->SideMissionTutorial(patient->Object(), currentMissionSourceTransform));
}

void SideMissionManager::afterSuccess(const Room& targetRoom) {
    finished++;
    if (missionNavigatorParent)
        ScaleTo(*missionNavigatorParent, 0, 0.5).With(Ease::InOutBack).Then([this] {
            missionNavigatorParent->Hide();
        });
    firstEntered = true;
    OnSideMissionCompleted(currentMission);
    missionSuccess = sideMissionStarted = false;
    if (auto* quests = DailyQuests::Instance(); quests && quests->isDailyActive) {
        SideMissionCount++;
        quests->AddProgressToDailyQuest(DailyQuests::QuestType::SideMission, 1);
    }
    AwaitNext();
    if (auto* icons = MoneyGemUICanvas::Instance()) icons->UIMoneyEffectPop(nullptr, 4);
    PayReward(targetRoom.Object());
    if (missionPanel) missionPanel->Hide();
}

void SideMissionManager::PayReward(SceneObject& room) {
    constexpr int kNotes = 2;
    int worth = Reward::For("side_mission").money / kNotes;
    for (int i = 0; i < kNotes; i++)
        if (Ref<SceneObject> note = room.Need<OwedMoney>().PutOut(worth, room.Position()))
            JumpTo(*note, Hospital().Player().Object().Position(), 0.5f, 1, 0.25);
}

void SideMissionManager::hardExit(Room& targetRoom) {
    // Whoever hasn't said yet what they wish for can't be helped: the next one may have a wish.
    if (!sideMissionStarted) return AwaitNext();
    if (currentMissionTransform) currentMissionTransform->Destroy();
    afterSuccess(targetRoom);
}

void SideMissionManager::ShowNavigatorCurrentMission() {
    CameraDirector& camera = Hospital().Camera();
    if (!isControlGroup || !camera.IsFree()) return;
    currentMissionSourceTransform = FindSource(currentMission);
    if (auto* tutorial = TutorialManager::Instance(); tutorial && std::exchange(firstEntered, false)) {
        tutorial->Run(tutorial->SideMissionTutorial(currentMissionTransform, currentMissionSourceTransform));
        return;
    }
    using enum MissionType;
    if (currentMission == Battery || currentMission == BloodTube) return;
    std::string_view name = ItemStation::NameOf(ItemStation::ItemType(currentMission));
    Trip trip;
    trip.target =
        Hospital().Hand().FindCarried(name) ? currentMissionTransform : currentMissionSourceTransform;
    trip.duration = currentMission == Electric || currentMission == Food ? 1.2f : 1.5f;
    camera.ShowPoint(trip);
}

void SideMissionManager::Describe(Report& report) const {
    report("ready", sideMissionReady)("started", sideMissionStarted)("mission", currentMission);
}
