#include <algorithm>

#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "content/hospital/areas/BedDirt.h"
#include "content/hospital/people/EmergencyCrew.h"
#include "content/hospital/people/People.h"
#include "content/hospital/people/Staff.h"
#include "emergency/BedCleaning.h"
#include "emergency/EmergencyArea.h"
#include "emergency/EmergencyBed.h"
#include "emergency/EmergencyHelper.h"
#include "emergency/VacuumbleObject.h"
#include "engine/NavAgent.h"
#include "engine/Physics.h"
#include "engine/Stage.h"
#include "features/CharacterManager.h"
#include "floor/PlayerMovement.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/staff/StaffBoard.h"

namespace {
// Two beds and a nurse, who isn't on duty yet. No wave comes meanwhile.
struct Ward : Stage {
    Ward() {
        Store().SetInt("EmergencyTutorialX", 1);
        HudView hud = AddServices(0);
        AddPool();
        AddPlayer(kAway, hud.joystick);
        auto& characters = Put("Characters").Add<CharacterManager>();
        StaffBoard::Instance()->nurseAndLoaderSpeedLevels = {4, 5};
        SceneObject& root = Put("Ward");
        root.Hide();
        auto& area = root.Add<EmergencyArea>();
        for (float x : {0.0f, 4.0f}) area.bedList.push_back(AddBed(root, {x, 0, 0}));
        nurse = AddEmergencyHelper(root, {{8, 0, -2}, 180});
        nurse->Object().Hide();
        area.helper = nurse;
        root.Show();
        Wait(0.5);
        characters.currentCharacterTreatmentSpeed = kWholeWork;
    }
    static EmergencyBed& AddBed(SceneObject& root, Vector3 place) {
        SceneObject& object = Put("Bed", &root);
        object.SetPosition(place);
        auto& bed = object.Add<EmergencyBed>();
        bed.helperPoint = Put("HelperPoint", &object);
        bed.helperPoint->SetLocalPosition({-1.1f, 0, -1.95f});
        Collider::AddBox(object, {1.7f, 1, 1.3f}, kBefore + kUp * 0.5f);
        AddDirt(bed);
        return bed;
    }
    static EmergencyBed& Bed(size_t number) { return *EmergencyArea::Instance()->bedList[number]; }
    static void Soil(size_t number, bool byDeath) {
        if (byDeath)
            for (auto& thing : Bed(number).vacuumbleObjects) thing->Object().Parent()->Show();
        Bed(number).OpenCleanUI(byDeath);
        Wait(0.3);
    }
    static void StandAt(Vector3 place) {
        Hospital().Player().PutAt(place);
        Wait(0.05);
    }
    static void StandAtBed(size_t number) { StandAt(Bed(number).Object().Position() + kBefore); }
    static size_t Remains(size_t number) {
        return size_t(std::ranges::count_if(Bed(number).vacuumbleObjects,
                                            [](auto& thing) { return thing->IsActive(); }));
    }
    static bool HoldsVacuum() { return PlayerMovement::Instance()->vacuum->IsShown(); }

    static constexpr double kWholeWork = 2;
    static constexpr Vector3 kAway{0, 0, -8}, kBefore{0, 0, -1.75f};
    Ref<EmergencyHelper> nurse;
};
}  // namespace

TEST_CASE_FIXTURE(Ward, "after a death the player cleans twice as long, and nothing is left of it") {
    struct {
        const char* story;
        bool byDeath;
        double seconds;
    } cases[] = {{"after a cure", false, kWholeWork}, {"after a death", true, 2 * kWholeWork}};
    for (auto& one : cases) {
        CAPTURE(one.story);
        Soil(0, one.byDeath);
        StandAtBed(0);
        Wait(one.seconds - 0.3);
        CHECK(Bed(0).dirtyBed);
        CHECK(HoldsVacuum() == one.byDeath);
        Wait(0.5);
        CHECK(Bed(0).IsFree());
        Wait(1);
        CHECK(Remains(0) == 0);
        CHECK_FALSE(HoldsVacuum());
        StandAt(kAway);
    }
}

TEST_CASE_FIXTURE(Ward, "whoever walks off leaves the rest of the work, and puts the vacuum cleaner away") {
    Soil(0, true);
    size_t all = Remains(0);
    StandAtBed(0);
    Wait(0.25);  // the first thing isn't half inside yet
    StandAt(kAway);
    float progress = Bed(0).work.progress;
    CHECK(progress > 0);
    Wait(2);
    CHECK(Remains(0) == all);
    CHECK_FALSE(HoldsVacuum());
    CHECK(Bed(0).work.progress == progress);
    StandAtBed(0);
    Wait(2 * kWholeWork);
    CHECK(Bed(0).IsFree());
}

TEST_CASE_FIXTURE(Ward, "a bed that gets dirty before the player's eyes is cleaned at once") {
    StandAtBed(0);
    Soil(0, false);
    Wait(kWholeWork);
    CHECK(Bed(0).IsFree());
}

TEST_CASE_FIXTURE(Ward, "the nurse cleans one bed after the other, and returns to her post") {
    Soil(0, true);
    Soil(1, false);
    nurse->Object().Show();
    Wait(20);
    CHECK(Bed(0).IsFree());
    CHECK(Bed(1).IsFree());
    CHECK(Remains(0) == 0);
    CHECK(nurse->alreadyWaiting);
    Soil(1, false);
    CHECK(nurse->busy);  // woken by the bed
}

TEST_CASE_FIXTURE(Ward, "player and nurse don't get into each other's way") {
    nurse->Object().Show();
    Wait(2);
    Soil(0, false);
    Soil(1, false);
    StandAtBed(0);
    Wait(0.5);
    StandAt(kAway);  // leaves it half done
    Wait(12);
    CHECK(Bed(0).IsFree());
    CHECK(Bed(1).IsFree());

    // The player comes while she works, and she is called away.
    Soil(1, true);
    for (int i = 0; i < 50 && !Bed(1).work.IsWorking(Worker::Helper); i++) Wait(0.1);
    StandAtBed(1);
    CHECK(Bed(1).work.IsWorking(Worker::Helper));
    nurse->Object().Hide();
    Wait(2 * kWholeWork + 0.5);
    CHECK(Bed(1).IsFree());
}

TEST_CASE_FIXTURE(Ward, "a new level interrupts the nurse's work, but doesn't end it") {
    nurse->Object().Show();
    Wait(2);
    Soil(1, true);
    for (int i = 0; i < 50 && !Bed(1).work.IsWorking(Worker::Helper); i++) Wait(0.1);
    nurse->UpgradeHelper(true);
    CHECK(Store().GetInt("0EmergencyAreaHelper") == 1);
    Wait(1.2);
    float progress = Bed(1).work.progress;
    Wait(0.4);
    CHECK(Bed(1).work.progress == progress);
    Wait(8);
    CHECK(Bed(1).IsFree());
    CHECK(Remains(1) == 0);
    CHECK(nurse->agent->speed == 5);
}
