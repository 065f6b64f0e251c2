#include "../engine/Stage.h"
#include "content/SceneCheck.h"
#include "content/Scenes.h"
#include "core/database/DatabaseController.h"
#include "engine/Report.h"
#include "rooms/Room.h"

TEST_CASE_FIXTURE(Stage,
                  "every room treats, gets clean and takes the next patient with each of its seven sets") {
    Quillon::Extensions::Database::DatabaseController::Open();
    RegisterScenes();
    World::Get().OpenNow(*World::Get().FindRecipe("TestFloor"));
    CHECK(CheckScene(World::Get().ActiveScene()).empty());
    Wait(400);
    std::vector<Room*> rooms = World::Get().FindAll<Room>();
    CHECK(rooms.size() == 19);
    for (Room* room : rooms) {
        CAPTURE(room->Object().Name());
        Report report;
        for (const Component* component : room->Object().Components()) component->Describe(report);
        CHECK(report.Find("visits")->Number() >= 7);
    }
}
