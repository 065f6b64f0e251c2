#include "engine/drawing/CameraBrain.h"
#include "engine/interface/PanelMark.h"
#include "mechanics/Shop.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/ScreenHold.h"

namespace {

struct Presenter : Component {
    bool presents = false;
    Routine Present() {
        co_await WaitForScreen({ScreenNeed::PlayerFree, ScreenNeed::CameraFree, ScreenNeed::HudShown});
        ScreenHold hold({.camera = true, .player = true, .hud = true});
        presents = true;
        co_await Seconds(2);
        presents = false;
    }
};

struct WholeWindow : Component {
    WholeScreen screen;
    bool isOpen = false;
    Routine Open() {
        co_await screen.Take();
        isOpen = true;
    }
};

struct Hall : Shop {
    SceneObject& hud;

    Hall() : hud(Put("HUD")) {
        Put("Cameras").Add<CameraDirector>();
        Hospital().Hud().mainCanvas = hud;
    }
    bool IsFree() const {
        return !player.StandsStill() && !Hospital().Camera().cameraBusy && hud.IsShown() &&
               InterstitialsAndBannerController::Blockages() == 0;
    }
};

}  // namespace

TEST_CASE("who presents something waits for a free screen and gives it back, also when cut off") {
    for (bool isCutOff : {false, true}) {
        CAPTURE(isCutOff);
        Hall hall;
        auto& presenter = Stage::Put("Presenter").Add<Presenter>();
        hall.player.MoveBlock(true);
        presenter.Run(presenter.Present());
        Stage::Wait(1);
        CHECK_FALSE(presenter.presents);
        hall.player.MoveBlock(false);
        Stage::Wait(1);
        CHECK(presenter.presents);
        hall.player.MoveBlock(false);  // by somebody else
        {
            ScreenHold another({.camera = true});
        }
        CHECK(hall.player.StandsStill());
        CHECK(Hospital().Camera().cameraBusy);
        CHECK_FALSE(hall.hud.IsShown());
        CHECK(InterstitialsAndBannerController::Blockages() != 0);
        if (isCutOff) presenter.Object().Hide();
        Stage::Wait(1.5);
        CHECK(hall.IsFree());
    }
}

TEST_CASE(
    "a window over the whole hospital lies on no other, also on one that opens as the last one closes") {
    Hall hall;
    SceneObject &last = Stage::Put("Shop"), &lesson = Stage::Put("Lesson");
    for (SceneObject* panel : {&last, &lesson}) panel->Add<PanelMark>();
    lesson.Hide();
    auto& window = Stage::Put("Window").Add<WholeWindow>();
    window.Run(window.Open());
    Stage::Wait(1);
    last.Hide(), lesson.Show();
    Stage::Wait(1);
    CHECK_FALSE(window.isOpen);
    lesson.Hide();
    Stage::Wait(1);
    CHECK(window.isOpen);
}
