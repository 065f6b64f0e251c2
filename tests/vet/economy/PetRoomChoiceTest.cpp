#include <algorithm>

#include "../../engine/Stage.h"
#include "content/veterinary/PetPlayer.h"
#include "content/veterinary/PetRoomFactory.h"
#include "content/veterinary/PetServices.h"
#include "engine/Store.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/rooms/RoomChoiceBase.h"
#include "services/database/DatabaseController.h"
#include "vet/floor/rooms/RoomVet.h"

TEST_CASE("a room for operations or births doesn't become a normal one again, whoever chooses") {
    struct {
        const char* story;
        int kind, level;
        bool mayBeNormal;
        int chosen;  // by who takes the first card
        float stars;
    } cases[] = {
        {"a new room", RoomVet::NormalRoom, 1, true, RoomVet::NormalRoom, 3},
        {"a normal room to its last level", RoomVet::NormalRoom, 2, true, RoomVet::NormalRoom, 4},
        {"an operating room", RoomVet::SurgeryRoom, 2, false, RoomVet::SurgeryRoom, 5},
        {"a room for births", RoomVet::PregnatRoom, 2, false, RoomVet::SurgeryRoom, 5},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        Quillon::Extensions::Database::DatabaseController::Open();
        Store().SetInt("2RoomType1", c.kind);
        Store().SetInt("2RoomLevel1", c.level - 1);
        World::Get().OpenNow({1, "Hospital", [] {
                                  AddPetPlayer(AddPetServices(kVeterinaryHospital));
                                  AddPetRoom(Stage::Put("Stage"), {}, {.number = 1}, nullptr);
                              }});
        Stage::Wait(1);
        RoomVet& room = *World::Get().FindFirst<RoomVet>();
        room.UpgradeRoom(c.level, "Upgrade1");
        Stage::Wait(2);
        auto* panel = World::Get().FindFirst<RoomChoiceBase>();
        REQUIRE(panel);
        CHECK(panel->buttons[0]->Object().IsShown() == c.mayBeNormal);
        float before = Hospital().Progress().currentStar;
        auto isThere = [](const auto& card) { return card->Object().IsShown(); };
        (*std::ranges::find_if(panel->buttons, isThere))->SelectButton();
        panel->buttons[RoomChoiceBase::kPremium]->Display();  // the other thumb, in the same frame
        Stage::Wait(0.1);
        CHECK(room.roomType == c.chosen);
        CHECK(room.upgradeDone);
        CHECK(Hospital().Progress().currentStar - before == c.stars);
    }
}
