#include "Stage.h"
#include "content/hospital/BeautyHospital.h"
#include "content/hospital/MedicalHospital.h"
#include "content/veterinary/VeterinaryHospital.h"
#include "core/FakeLoading.h"
#include "economy/Ownership.h"
#include "engine/drawing/ModelView.h"
#include "guidance/EnvironmentPropDisabler.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/progress/SaveBase.h"
#include "rooms/Room.h"
#include "services/database/DatabaseController.h"

TEST_CASE("the builders leave a department when it opens") {
    Stage stage;
    Quillon::Extensions::Database::DatabaseController::Open();
    FakeLoading::isSkipped = true;
    World::Get().OpenNow({1, "ThematicHospitalScene", BuildMedicalHospital});
    Stage::Wait(2);
    const auto& scenery = *World::Get().FindFirst<EnvironmentPropDisabler>();
    size_t things = scenery.renderers.size(), floors = scenery.floors.size();
    World::Get().Find("StarField2")->Get<Ownership>()->BuyOwnership(true);
    Stage::Wait(3);
    CHECK(scenery.floors.size() == floors - 1);
    CHECK(scenery.renderers.size() < things);
    SceneObject& open = *World::Get().Find("Stage1");
    for (SceneObject* thing : open.Children())
        if (thing->Name() == "Builders' things") CHECK_FALSE(thing->IsShown());
}

TEST_CASE("a level's new things come to the street with the next stars, and stay") {
    Stage stage;
    Quillon::Extensions::Database::DatabaseController::Open();
    FakeLoading::isSkipped = true;
    auto isShown = [](size_t road) {
        return World::Get().FindFirst<EnvironmentPropDisabler>()->roadHolders[road]->IsShown();
    };
    World::Get().OpenNow({1, "ThematicHospitalScene", BuildMedicalHospital});
    Stage::Wait(2);
    ProgressBase& progress = Hospital().Progress();
    progress.currentLevel = 1;
    progress.OnLevelUp(1);
    Stage::Wait(3);
    CHECK(isShown(0));
    progress.OnStarAmountChange(1);
    Stage::Wait(2);
    CHECK(isShown(1));
    CHECK_FALSE(isShown(0));

    Hospital().Save().SaveLevel(1);
    World::Get().OpenNow({1, "ThematicHospitalScene", BuildMedicalHospital});
    Stage::Wait(2);
    CHECK(isShown(1));
}

TEST_CASE("every level has its street") {
    Stage stage;
    Quillon::Extensions::Database::DatabaseController::Open();
    FakeLoading::isSkipped = true;
    for (auto build : {BuildMedicalHospital, BuildBeautyHospital, BuildVeterinaryHospital}) {
        World::Get().OpenNow({1, "Hospital", build});
        size_t levels = size_t(Hospital().Progress().maxLevel) + 1;
        CHECK(World::Get().FindFirst<EnvironmentPropDisabler>()->roadHolders.size() == levels);
    }
    Hospital().SetIndex(kMedicalHospital);
}

TEST_CASE("roses climb on a wall until a room is built behind it") {
    Stage stage;
    Quillon::Extensions::Database::DatabaseController::Open();
    FakeLoading::isSkipped = true;
    World::Get().OpenNow({3, "BeautyHospitalScene", BuildBeautyHospital});
    Stage::Wait(2);
    auto roses = [] {
        return World::Get().Find("Room 1")->Get<Room>()->currentRoom.roomWalls[1]->Child("Roses")->IsShown();
    };
    CHECK(roses());
    World::Get().Find("Room3")->Get<Ownership>()->BuyOwnership(true);
    Stage::Wait(3);
    CHECK_FALSE(roses());
}

TEST_CASE("a thing leaves when one of its corners stands on the floor that was opened") {
    struct {
        const char* story;
        Vector3 place, size;
        bool stays;
    } cases[] = {
        {"in the middle of it", {0, 0, 0}, {1, 1, 1}, false},
        {"that touches its border", {2.5f, 0, 0}, {1, 1, 1}, false},
        {"beside it", {2.6f, 0, 0}, {1, 1, 1}, true},
        {"that reaches over all of it", {0, 0, 0}, {6, 1, 6}, true},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        auto put = [](Vector3 place, Vector3 size) -> ModelView& {
            SceneObject& object = Stage::Put("Thing");
            object.SetPosition(place);
            return object.Add<ModelView>(Model().Box({0, 0, 0}, size, {}, 0));
        };
        ModelView &floor = put({0, 0, 0}, {4, 0.1f, 4}), &thing = put(c.place, c.size);
        SceneObject& home = Stage::Put("Scenery");
        home.Hide();
        auto& scenery = home.Add<EnvironmentPropDisabler>();
        scenery.floors = {floor}, scenery.renderers = {thing};
        floor.Object().Hide();
        scenery.DisableProps();
        CHECK(thing.Object().IsShown());  // the floor is still closed
        floor.Object().Show();
        scenery.DisableProps();
        CHECK(thing.Object().IsShown() == c.stays);
    }
}
