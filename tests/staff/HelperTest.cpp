#include "../engine/Stage.h"
#include "engine/Animator.h"
#include "engine/NavAgent.h"
#include "floor/PlayerMovement.h"
#include "rooms/Room.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "services/StageDefiner.h"
#include "staff/Helper.h"
#include "staff/HelperManager.h"

namespace {

constexpr double kCleaning = 2, kWalk = 4;  // seconds: of a nurse, and across the whole ward at most

struct Ward : Stage {
    Ward() {
        board = Put("Staff").Add<HelperManager>();
        board->nurseAndLoaderSpeedLevels = {3, 5};
        board->doctorSpeedLevels = {3, 4};
        Put("Player").Add<PlayerMovement>().SetOn(false);  // walks nowhere by itself
        for (int stage : {0, 1}) Put("Stage" + std::to_string(stage)).Add<StageDefiner>(stage);
    }

    static SceneObject& StageRoot(int stage) {
        for (auto* marker : World::Get().FindAll<StageDefiner>())
            if (marker->stageID == stage) return marker->Object();
        return Put("Nowhere");
    }
    Room& AddRoom(int number, int stage = 0) {
        return Put("Room " + std::to_string(number), &StageRoot(stage)).Add<Room>();
    }
    static RoomObject& AddThing(Room& room, Vector3 place) {
        SceneObject& object = Put("Bin", &room.Object());
        object.SetPosition(place);
        return object.Add<RoomObject>();
    }
    // Those who have been here for a while set off at once.
    Helper& Hire(Vector3 place, int index = 0, int stage = 0, bool isNew = false) {
        SceneObject& object = Put("Helper", &StageRoot(stage));
        object.Hide();
        object.SetPosition(place);
        auto& helper = object.Add<Helper>();
        helper.agent = object.Add<NavAgent>();
        helper.animator = object.Add<Animator>();
        helper.index = index;
        helper.isDoctor = index >= 100;
        if (!isNew)
            Store().SetInt((helper.isDoctor ? "isDocUnlockAnimShowed" : "isNurseUnlockAnimShowed") +
                               std::to_string(index) + "0",
                           1);
        return helper;
    }
    static void Begin(std::initializer_list<Helper*> staff) {
        for (Helper* helper : staff) helper->Object().Show();
        Wait(1.5);
    }

    Ref<HelperManager> board;
};

struct Theatre : Ward {
    Theatre() {
        ward = AddRoom(1);
        for (float x : {3.0f, 8.0f}) {
            SceneObject& object = Put("SurgeryPoint", &ward->Object());
            object.SetPosition({x, 0, 0});
            object.Hide();
            points.push_back(object.Add<SurgeryPoint>());
        }
        RoomLevel set;
        set.surgeryPoints = points;
        ward->roomLevels[Room::PrimaryCareRoom].push_back(set);
    }
    Helper& HireDoctor(int index) {
        Helper& doctor = Hire({0, 0, 0}, index);
        doctor.rooms = {ward};
        return doctor;
    }

    Ref<Room> ward;
    std::vector<Ref<SurgeryPoint>> points;
};

}  // namespace

TEST_CASE_FIXTURE(Ward, "three nurses share three dirty things") {
    Room& room = AddRoom(1);
    RoomObject* things[] = {&AddThing(room, {5, 0, 0}), &AddThing(room, {6, 0, 0}),
                            &AddThing(room, {7, 0, 0})};
    Helper* nurses[] = {&Hire({0, 0, 0}, 0), &Hire({0, 0, 1}, 1), &Hire({0, 0, 2}, 2)};
    Begin({nurses[0], nurses[1], nurses[2]});
    for (RoomObject* thing : things) thing->ObjectUsed();
    board->NotifyHelpersForJob();
    for (RoomObject* thing : things) CHECK(thing->currentHelper);
    for (Helper* nurse : nurses) {
        CHECK(nurse->busy);
        CHECK(std::count_if(std::begin(things), std::end(things),
                            [&](auto* thing) { return thing->currentHelper == nurse; }) == 1);
    }
    Wait(kWalk + kCleaning);
    for (RoomObject* thing : things) CHECK(thing->cleaned);
    Wait(kWalk);
    for (Helper* nurse : nurses) CHECK(nurse->alreadyWaiting);
}

TEST_CASE_FIXTURE(Ward, "a nurse takes one job at a time, in the order of the rooms of her stage") {
    RoomObject &far = AddThing(AddRoom(5), {2, 0, 0}), &near = AddThing(AddRoom(2), {5, 0, 0}),
               &upstairs = AddThing(AddRoom(1, 1), {1, 0, 0});
    Helper& nurse = Hire({0, 0, 0}, 0, 0, true);
    Begin({&nurse});
    for (RoomObject* thing : {&upstairs, &far, &near}) {
        thing->ObjectUsed();
        // She has just been hired and looks around: no reason to promise her to everybody.
        Wait(0.1);
    }
    Wait(1.5);
    int promised = 0;
    for (RoomObject* thing : {&upstairs, &far, &near}) promised += thing->currentHelper == &nurse;
    CHECK(promised == 1);
    CHECK(nurse.Object().Position().x < 0.1f);
    Wait(2 * (kWalk + kCleaning));
    CHECK(near.cleaned);
    CHECK(far.cleaned);
    CHECK_FALSE(upstairs.cleaned);
    CHECK(Store().Has("isNurseUnlockAnimShowed00"));
}

TEST_CASE_FIXTURE(Ward, "who found nothing to do at first has looked around by the first job") {
    RoomObject& thing = AddThing(AddRoom(1), {8, 0, 0});
    Helper& nurse = Hire({0, 0, 0}, 0, 0, true);
    Begin({&nurse});
    Wait(1);
    thing.ObjectUsed();
    Wait(1.5);
    CHECK(nurse.Object().Position().x > 0.5f);
}

TEST_CASE_FIXTURE(Ward, "room 2 is opened again before room 5") {
    RoomObject &later = AddThing(AddRoom(5), {2, 0, 0}), &first = AddThing(AddRoom(2), {5, 0, 0});
    Helper& nurse = Hire({0, 0, 0});
    Begin({&nurse});
    later.ObjectUsed();
    first.ObjectUsed();
    CHECK(board->LookForAJob(nurse) == &first);
    first.playerIn = true;
    CHECK(board->LookForAJob(nurse) == &later);
}

TEST_CASE_FIXTURE(Ward, "what the player begins a nurse leaves to the player") {
    RoomObject& thing = AddThing(AddRoom(1), {8, 0, 0});
    Helper& nurse = Hire({0, 0, 0});
    Begin({&nurse});
    thing.ObjectUsed();
    Wait(1.5);
    CHECK(thing.currentHelper == &nurse);
    thing.playerIn = true;
    Wait(0.2);
    CHECK_FALSE(thing.currentHelper);
    CHECK_FALSE(nurse.busy);
    // The player walks off: there is work again.
    thing.playerIn = false;
    Wait(1 + kWalk + kCleaning);
    CHECK(thing.cleaned);
}

TEST_CASE_FIXTURE(Ward, "a nurse who is called away in the middle leaves the rest to the next one") {
    RoomObject& thing = AddThing(AddRoom(1), {1, 0, 0});
    Helper &first = Hire({0, 0, 0}, 0), &second = Hire({0, 0, 5}, 1);
    Begin({&first});
    thing.ObjectUsed();
    Wait(2.2);
    CHECK(thing.helperCleaning);
    first.Object().Hide();
    CHECK_FALSE(thing.helperCleaning);
    CHECK_FALSE(thing.currentHelper);
    CHECK(thing.work.progress > 0);
    Begin({&second});
    Wait(kWalk + kCleaning);
    CHECK(thing.cleaned);
    first.Object().Show();
    thing.ObjectUsed();
    Wait(kWalk + kCleaning);
    CHECK(thing.cleaned);
}

TEST_CASE_FIXTURE(Ward, "premium helpers go first where nobody else works") {
    RoomObject &here = AddThing(AddRoom(1), {2, 0, 0}), &there = AddThing(AddRoom(9, 1), {5, 0, 0});
    Helper &nurse = Hire({0, 0, 0}), &premium = Hire({0, 0, 1}, 300);
    premium.isDoctor = false, premium.isPremium = true;
    Begin({&nurse});
    board->helperGameObjects = {nurse.Object(), nullptr};
    here.ObjectUsed();
    there.ObjectUsed();
    struct {
        const char* story;
        int level;
        RoomObject* job;
    } cases[] = {{"the second stage is still closed", 0, &here}, {"it is open", 1, &there}};
    for (auto& one : cases) {
        CAPTURE(one.story);
        CHECK(board->LookForAJobPremium(premium, one.level) == one.job);
    }
}

TEST_CASE_FIXTURE(Theatre, "doctors go to the nearest patient who has nobody yet") {
    Helper &first = HireDoctor(100), &second = HireDoctor(102);
    Begin({&first, &second});
    for (auto& point : points) point->Object().Show();
    CHECK(first.LookForSurgery() == points[0].Get());
    points[0]->playerIn = true;
    CHECK(first.LookForSurgery() == points[1].Get());
    points[0]->playerIn = false;
    Wait(1.1);
    CHECK(first.busy);
    CHECK(second.busy);
    for (auto& point : points) CHECK(first.IsHeadingFor(*point) != second.IsHeadingFor(*point));
    Wait(10);
    for (auto& point : points) CHECK_FALSE(point->IsActive());
    CHECK_FALSE(first.busy);
}

TEST_CASE_FIXTURE(Ward, "a new level makes a nurse faster and lets her work wait") {
    RoomObject& thing = AddThing(AddRoom(1), {1, 0, 0});
    Helper& nurse = Hire({0, 0, 0}, 3);
    Begin({&nurse});
    CHECK(nurse.agent->speed == 3);
    thing.ObjectUsed();
    Wait(2);
    REQUIRE(thing.helperCleaning);
    nurse.UpgradeHelper(true);
    CHECK(Store().GetInt("0helperLevel3") == 1);
    Wait(0.7);
    float before = thing.work.progress;
    Wait(0.8);
    CHECK(thing.work.progress == before);
    CHECK(nurse.agent->speed == 0);
    Wait(1 + kCleaning);
    CHECK(thing.cleaned);
    CHECK(nurse.agent->speed == 5);

    Store().SetInt("0helperLevel3", 7);
    nurse.SetHelperSpeed();
    CHECK(nurse.agent->speed == 5);  // the best there is
    CHECK(nurse.EventSource() == "Helper3");
    CHECK(Hire({}, 100).EventSource() == "Doctor1");
}
