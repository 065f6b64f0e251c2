#include "Stage.h"
#include "content/Scenes.h"
#include "content/interface/QuestPlaces.h"
#include "engine/Store.h"
#include "guidance/Lessons.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/database/DatabaseController.h"

TEST_CASE("a quest leads to its work, or to the pad that brings it") {
    using enum QuestsBase::QuestType;
    struct {
        const char* story;
        int level;
        bool isBought;
        const char* place;
    } cases[] = {
        {"not for sale yet", 0, false, nullptr},
        {"for sale", 3, false, "FoodArea1"},
        {"bought", 3, true, "FoodTable"},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        Quillon::Extensions::Database::DatabaseController::Open();
        RegisterScenes();
        KnowLessons();
        Store().SetInt("2level", c.level);
        for (const char* room : {"2OwnRoom2", "2OwnRoom3"}) Store().SetInt(room, c.level > 0);
        if (c.isBought) Store().SetInt("2OwnFoodArea1", 1);
        World::Get().OpenNow(*World::Get().FindRecipe("VeterinaryScene"));
        Stage::Wait(2);
        SceneObject* place = PlaceOfQuest(ServeCustomer);
        CHECK((place != nullptr) == (c.place != nullptr));
        if (place && c.place) CHECK(place->Name().starts_with(c.place));
    }
}
