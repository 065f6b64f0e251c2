#include "content/hospital/Services.h"
#include "economy/LevelUpPanel.h"
#include "engine/Stage.h"
#include "engine/interface/Button.h"
#include "engine/interface/ModelPicture.h"
#include "engine/interface/Screen.h"
#include "mechanics/progress/RunningHospital.h"

TEST_CASE("the prize of a level can be taken on every screen") {
    struct {
        const char* story;
        Vector2 pixels;
    } cases[] = {
        {"upright phone", {720, 1280}},  {"lying phone", {1280, 720}},  {"long phone", {540, 1200}},
        {"upright tablet", {768, 1024}}, {"lying tablet", {1024, 768}},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        Screen::pixels = c.pixels;
        AddServices(0);
        LevelUpPanel& panel = LevelUpPanel::Make(false);
        stage.Wait(6);  // it grows from nothing
        for (Widget* widget : panel.Object().AllBelow<Widget>()) widget->Arrange();
        for (Button* button : panel.Object().AllBelow<Button>()) {
            CAPTURE(button->Object().Name());
            REQUIRE(button->Rect().ScreenSize().x > 100);
            Vector2 center = button->Rect().ScreenCenter(), half = button->Rect().ScreenSize() / 2.0f;
            CHECK(center.x - half.x >= 0);
            CHECK(center.y - half.y >= 0);
            CHECK(center.x + half.x <= Screen::Size().x);
            CHECK(center.y + half.y <= Screen::Size().y);
        }
    }
    Screen::pixels = {720, 1280};
}

TEST_CASE("a level that comes on the way doubles nothing for a thumb that steers on") {
    Stage stage;
    AddServices(0);
    LevelUpPanel& panel = LevelUpPanel::Make(false);
    const Button &gems = *panel.GemButton->Get<Button>(), &video = *panel.offer->video.button;
    stage.Wait(0.4);
    CHECK_FALSE(gems.CanBePressed());
    CHECK_FALSE(video.CanBePressed());
    stage.Wait(0.2);
    CHECK(gems.CanBePressed());
    CHECK(video.CanBePressed());
}

TEST_CASE("a complete hospital announces the next one") {
    for (int hospital : {kMedicalHospital, kBeautyHospital}) {
        CAPTURE(hospital);
        Stage stage;
        AddServices(hospital);
        Hospital().SetIndex(hospital);
        const LevelUpPanel& panel = LevelUpPanel::Make(true);
        CHECK(panel.NewDeparmentImage->GetBelow<ModelPicture>(true)->name ==
              "hospital" + std::to_string(hospital + 1));
        CHECK(panel.newHospital);
    }
}
