#include "floor/SideMissionManager.h"

#include "engine/Animator.h"
#include "engine/Log.h"
#include "engine/Parts.h"
#include "engine/Random.h"
#include "engine/Tween.h"
#include "engine/World.h"
#include "floor/Patient.h"
#include "mechanics/progress/ProgressBase.h"
#include "rooms/Room.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomManager.h"

void SideMissionManager::OnCreated() {
    SideMissionBase::OnCreated();
    Single<SideMissionManager>::BecomeInstance();
}

void SideMissionManager::OnShown() {
    isControlGroup = World::Get().ActiveScene().name == "ThematicHospitalSceneControl";
    SideMissionBase::OnShown();
}

const WishSettings& SideMissionManager::Settings() const {
    using enum SoundEffects;
    static constexpr WishKind kinds[] = {{"Electric", 1.2f, DefibrilationPick, Defibration},
                                         {"Food", 1.2f, FoodPlatePick, FoodPlateDrop},
                                         {"Pill", 1.5f, BloodTubePick, BloodTubeDrop},
                                         {"Battery"},
                                         {"BloodTube"},
                                         {"Cream", 1.5f},
                                         {"Perfume", 1.5f},
                                         {"Mirror", 1.5f}};
    static constexpr WishSettings settings{kinds, "firstSideMission", 1.1};
    return settings;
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

// ---- A mission

// Patients who need a shock lie down for it, the others stand and wave.
void SideMissionManager::WelcomePatient(const RoomBase& room, PatientBase& patient) {
    Log::WarningTrace("current mission :{}", Wish(currentMission).item);
    const Room& place = static_cast<const Room&>(room);
    const auto& beds = place.currentRoom.sleepPoints;
    bool liesDown = currentMission == Electric && !beds.empty();
    if (Ref<SceneObject> goal = liesDown ? beds.front() : place.sideMissionPatientTransform) {
        JumpTo(patient.Object(), goal->Position(), 0.5f, 1, 0.25).With(Ease::Linear);
        RotateTo(patient.Object(), goal->Rotation(), 0.25);
    }
    if (!patient.animator) return;
    if (!liesDown) patient.animator->SetFlag("healty", true);
    patient.animator->Fire(liesDown ? "goSleep" : "wave");
}

Ref<SceneObject> SideMissionManager::Wisher() const {
    const auto& patients = currentRoom->currentPatient;
    return patients.empty() || !patients.front() ? Ref<SceneObject>() : patients.front()->Object();
}
