#include "RoomFixture.h"
#include "content/hospital/people/Staff.h"
#include "rooms/RoomDoor.h"
#include "rooms/RoomDoorConverter.h"
#include "services/StageDefiner.h"
#include "staff/Helper.h"
#include "staff/HelperManager.h"

TEST_CASE_FIXTURE(Stage, "doors open for the player and for patients, and for nobody else") {
    SceneObject& object = Put("Door");
    Collider::AddBox(object, {2, 2, 2}, {0, 1, 0});
    auto& door = object.Add<RoomDoor>();
    auto& leaf = Put("Leaf").Add<Animator>();
    leaf.SetOn(false);
    door.animatorList = {leaf};
    struct {
        int layer;
        bool opens;
    } cases[] = {{Layer::Player, true}, {Layer::DoorOpener, true}, {Layer::Work, false}};
    for (auto& c : cases) {
        CAPTURE(c.layer);
        SceneObject& somebody = Put("Somebody");
        somebody.SetLayer(c.layer);
        Collider::AddSphere(somebody, 0.3f).isBody = true;
        somebody.SetPosition({9, 0, 9});
        Wait(0.5);
        somebody.SetPosition({0, 0, 0});
        Wait(0.5);
        CHECK(door.doorOpened == c.opens);
        CHECK(leaf.Flag("opened") == c.opens);
        somebody.SetPosition({9, 0, 9});
        Wait(0.5);
        CHECK_FALSE(door.doorOpened);
        somebody.SetPosition({0, 0, 0});
        Wait(0.5);
        somebody.Destroy();  // vanishes in the door
        Wait(0.1);
        CHECK_FALSE(door.doorOpened);
    }
}

TEST_CASE_FIXTURE(Stage, "nurses and doctors don't walk through shut doors") {
    Put("Board").Add<HelperManager>();
    SceneObject &stage = Put("Stage"), &object = Put("Door");
    stage.Add<StageDefiner>(0);
    Collider::AddBox(object, {2, 2, 2}, {0, 1, 0});
    auto& door = object.Add<RoomDoor>();
    const Post post{{-9, 0, 0}, 0};
    Helper* staff[] = {&AddNurse(stage, post, 1), &AddDoctor(stage, post, 1, stage)};
    Wait(5);  // they settle in
    for (Helper* person : staff) {
        CHECK_FALSE(door.doorOpened);
        CAPTURE(person->isDoctor);
        person->Object().SetPosition({0, 0, 0});
        Wait(0.1);
        CHECK(door.doorOpened);
        person->Object().SetPosition(post.place);
        Wait(0.1);
    }
}

TEST_CASE_FIXTURE(RoomFixture, "a door that needs another wall gets it half a second after it is shown") {
    Room& room = AddRoom(Room::BreastRoom);
    room.currentRoom.roomWalls = {Put("WithoutDoor"), Put("WithDoor")};
    room.setRoomWall(0);
    SceneObject& door = Put("Door");
    door.Hide();
    auto& converter = door.Add<RoomDoorConverter>();
    converter.room = room, converter.index = 1;
    door.Show();
    Wait(0.4);
    CHECK(room.currentRoom.roomWalls[0]->IsShown());
    Wait(0.2);
    CHECK_FALSE(room.currentRoom.roomWalls[0]->IsShown());
    CHECK(room.currentRoom.roomWalls[1]->IsShown());
}
