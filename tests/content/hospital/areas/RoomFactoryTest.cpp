#include "content/KnownHospital.h"
#include "content/SceneCheck.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/areas/RoomFactory.h"
#include "engine/Mover.h"
#include "engine/Navigation.h"
#include "engine/Report.h"
#include "engine/Stage.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "rooms/Room.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "services/database/DatabaseController.h"

TEST_CASE_FIXTURE(Stage,
                  "every room treats, gets clean and takes the next patient with each of its seven sets") {
    Quillon::Extensions::Database::DatabaseController::Open();
    RegisterScenes();
    World::Get().OpenNow(*World::Get().FindRecipe("TestFloor"));
    CHECK(CheckScene(World::Get().ActiveScene()).empty());
    Wait(450);
    std::vector<Room*> rooms = World::Get().FindAll<Room>();
    CHECK(rooms.size() == 19);
    for (Room* room : rooms) {
        CAPTURE(room->Object().Name());
        Report report;
        for (const Component* component : room->Object().Components()) component->Describe(report);
        CHECK(report.Find("visits")->Number() >= 7);
    }
}

TEST_CASE("nurses get to everything that gets dirty, whatever furniture a room has") {
    constexpr Vector3 kPlace{13, 0, -6};  // of a room in the hospital: narrow ways depend on it
    constexpr Vector3 kCorners[] = {{-3.2f, 0, -2.9f}, {3.2f, 0, -2.9f}, {3.2f, 0, 2.9f}, {-3.2f, 0, 2.9f}};
    for (int kind = kFirstHumanRoomKind; kind <= kLastHumanRoomKind; kind++) {
        CAPTURE(kind);
        Stage stage;
        Room& room = AddTreatmentRoom(Stage::Put("Floor"), kPlace, {1, kind});
        for (size_t i = 0; i < 4; i++)
            HospitalBuilder::AddWall(Stage::Put("Wall"), kPlace + kCorners[i],
                                     kPlace + kCorners[(i + 1) % 4]);
        for (const RoomLevel& level : room.roomLevels[size_t(kind)]) {
            CAPTURE(level.roomLevel->Name());
            level.roomLevel->Show();
            for (const Ref<RoomObject>& thing : level.roomObjects) {
                CAPTURE(thing->Object().Name());
                if (thing->extra) continue;  // it gets clean together with another one
                Way way;
                Navigation::Get().FindWay(room.customerWayPoint->Position(),
                                          thing->helperPosition->Position(), way);
                CHECK(way.isComplete);
            }
            level.roomLevel->Hide();
        }
    }
}

TEST_CASE_FIXTURE(Stage, "a player who is in a room when its new furniture comes can walk out") {
    constexpr Vector3 kBehindTheBed{-0.9f, 0, 2.5f};
    OpenKnownHospital("ThematicHospitalScene");
    Wait(1);
    Room& room = *World::Get().Find("Room 1")->Get<Room>();
    SceneObject& player = Hospital().Player().Object();
    player.SetPosition(room.Object().Position() + kBehindTheBed);
    room.roomLevel = 1;
    room.MaterialSelection(0);
    Wait(3);
    Vector3 place = player.Position();
    float farthest = 0;
    for (float yaw = 0; yaw < 360; yaw += 15) {
        player.SetPosition(place);
        for (int frame = 0; frame < 60; frame++)
            player.Get<Mover>()->Move(FromEuler({0, yaw, 0}) * Vector3(0, 0, 4));
        farthest = std::max(farthest, glm::distance(player.Position(), place));
    }
    CHECK(farthest > 2);
}

TEST_CASE("the doctor's bubble goes when the bed is given to somebody else") {
    Stage stage;
    Room& room = AddTreatmentRoom(Stage::Put("Floor"), {4, 0, 7}, {1, Room::PrimaryCareRoom});
    const RoomLevel& set = room.roomLevels[Room::PrimaryCareRoom][0];
    set.roomLevel->Show();
    SurgeryPoint& point = *set.surgeryPoints[0];
    point.Object().Show();
    auto& bubble = *point.fillImage->Object().GetInParents<TaskFillPolish>();
    Stage::Wait(1);
    REQUIRE(bubble.Object().IsShown());
    point.Object().Hide();
    CHECK_FALSE(bubble.isOnTask);
    CHECK_FALSE(bubble.Object().IsShown());
}

TEST_CASE("the lamp rolls to the operating table, and back to the wall") {
    for (DoorSide door : {DoorSide::East, DoorSide::West}) {
        CAPTURE(int(door));
        Stage stage;
        Room& room = AddTreatmentRoom(Stage::Put("Floor"), {4, 0, 7}, {1, Room::ThematicSurgeryRoom, door});
        auto toTable = [&] {
            return glm::distance(room.surgeryTool->Position(), room.sleepPoint->Position());
        };
        room.PullSurgeryTool();
        stage.Wait(1);
        CHECK(toTable() < 1.4f);
        room.PushSurgeryTool();
        stage.Wait(1);
        CHECK(toTable() > 2.2f);
    }
}
