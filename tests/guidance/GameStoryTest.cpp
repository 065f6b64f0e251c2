#include "content/hospital/MedicalHospital.h"
#include "engine/Input.h"
#include "engine/Stage.h"
#include "engine/interface/Interface.h"
#include "engine/interface/PanelMark.h"
#include "engine/interface/Screen.h"
#include "guidance/GameStory.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/database/DatabaseController.h"

// Small children play, too.
TEST_CASE("who taps everywhere all the time gets through the story all the same") {
    Stage stage;
    Quillon::Extensions::Database::DatabaseController::Open();
    World::Get().takeInput = [] { Input::BeginFrame(), Interface::TakeInput(); };
    World::Get().OpenNow({1, "ThematicHospitalScene", BuildMedicalHospital});
    int errors = Log::ErrorCount();
    Vector2 size = Screen::Size();
    Stage::Frame();
    for (int frame = 0; frame < 60 * 60 && GameStory::IsRunning(); frame++) {
        Vector2 place(Random::Range(0.0f, size.x), Random::Range(0.0f, size.y));
        if (frame % 5 == 0) Input::PointerDown(place, frame % 2);
        if (frame % 5 == 3) Input::PointerUp(place, frame % 2);
        Stage::Frame();
        REQUIRE((!GameStory::IsRunning() || Hospital().Player().moveBlocked));
    }
    CHECK_FALSE(GameStory::IsRunning());
    CHECK(GameStory::IsTold());
    CHECK_FALSE(PanelMark::Uppermost());  // nothing was opened behind it
    CHECK(Log::ErrorCount() == errors);
    World::Get().takeInput = nullptr;
}
