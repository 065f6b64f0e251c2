#include <algorithm>

#include "content/Scenes.h"
#include "content/interface/PanelCatalogue.h"
#include "engine/Input.h"
#include "engine/Stage.h"
#include "engine/interface/Button.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Image.h"
#include "engine/interface/Interface.h"
#include "engine/interface/Joystick.h"
#include "engine/interface/PanelMark.h"
#include "engine/interface/Screen.h"
#include "engine/interface/Slider.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "guidance/Lessons.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/screen/HudBase.h"
#include "services/database/DatabaseController.h"

namespace {
constexpr const char* kHospitals[] = {"ThematicHospitalScene", "BeautyHospitalScene", "VeterinaryScene"};

struct Glass : Stage {
    Glass(const char* hospital, Vector2 pixels) {
        Quillon::Extensions::Database::DatabaseController::Open();
        RegisterScenes();
        KnowLessons();
        Screen::pixels = pixels;
        World::Get().takeInput = [] { Input::BeginFrame(), Interface::TakeInput(); };
        World::Get().OpenNow(*World::Get().FindRecipe(hospital));
        joystick = World::Get().FindFirst<Joystick>(true);
        Wait(7);  // the loading picture goes, and the camera shows what to do next
        for (int second = 0; second < 30 && !joystick->IsActive(); second++) Wait(1);
    }
    ~Glass() {
        World::Get().takeInput = nullptr;
        Screen::pixels = {720, 1280};
    }
    // How far the handle follows a thumb that comes down where the joystick rests.
    float Pull() const {
        Vector2 place = joystick->RestingPlace();
        Input::PointerDown(place), Frame();
        Input::PointerMove(place - Vector2(60, 0)), Frame();
        float handle = joystick->HandleDistance();
        Input::PointerUp(place - Vector2(60, 0)), Frame();
        return handle;
    }
    Joystick* joystick;
};

bool HasPanel(const SceneObject& object) {
    for (const SceneObject* at = &object; at; at = at->Parent())
        if (at->Get<PanelMark>()) return true;
    return false;
}

// All that can show over the floor without a panel around it.
std::vector<Ref<Button>> ButtonsOverTheFloor(const Joystick& joystick) {
    std::vector<Ref<Button>> buttons;
    const Canvas* hud = Canvas::Of(joystick.Object());
    for (Button* button : World::Get().FindAll<Button>(true))
        if (Canvas::Of(button->Object()) == hud && !HasPanel(button->Object())) buttons.push_back(*button);
    return buttons;
}
}  // namespace

TEST_CASE("a thumb that slides where the joystick rests walks the player, whatever button lies there") {
    for (const char* hospital : kHospitals)
        for (Vector2 pixels : {Vector2(720, 1280), Vector2(1280, 720)}) {
            CAPTURE(hospital);
            CAPTURE(pixels.x);
            Glass glass(hospital, pixels);
            REQUIRE(glass.Pull() > 0.5f);
            std::vector<Ref<Button>> buttons = ButtonsOverTheFloor(*glass.joystick);
            CHECK(buttons.size() > 15);
            for (const Ref<Button>& button : buttons) {
                SceneObject& object = button->Object();
                CAPTURE(object.Path());
                std::vector<Ref<SceneObject>> opened;
                for (SceneObject* at = &object; at; at = at->Parent())
                    if (!at->IsActiveSelf()) at->Show(), opened.push_back(*at);
                UiRect& rect = *object.Get<UiRect>();
                rect.isFree = true;
                for (SceneObject* at = &object; at; at = at->Parent())
                    if (at->LocalScale().x == 0) at->SetLocalScale(1);  // about to pop in
                Vector3 before = object.LocalPosition();
                Widget* topmost = nullptr;
                for (int round = 0; round < 2; round++) {  // what was hidden finds its place first
                    Vector2 way = glass.joystick->RestingPlace() - rect.ScreenCenter();
                    object.SetPosition(object.Position() + Vector3(way.x, -way.y, 0));
                    topmost = Interface::WidgetAt(glass.joystick->RestingPlace());
                }
                // Some hide at once: they wait for their own hour.
                CHECK(
                    (!object.IsShown() || (topmost && topmost->Object().GetInParents<Button>() == &*button)));
                CHECK(glass.Pull() > 0.5f);
                object.SetLocalPosition(before);
                rect.isFree = false;
                for (const Ref<SceneObject>& one : opened) one->Hide();
            }
        }
}

TEST_CASE("windows that open on the way can be seen before a tap pays or forgoes anything there") {
    constexpr struct {
        const char *hospital, *window, *pays;
    } cases[] = {{kHospitals[0], "emergency-failed", "PassWave"},
                 {kHospitals[1], "old-money", "Gems"},
                 {kHospitals[1], "room-choice", "ChooseForGems"},
                 {kHospitals[0], "level-up", "TakePrize"}};
    for (auto& c : cases) {
        CAPTURE(std::string(c.window));
        Glass glass(c.hospital, {720, 1280});
        REQUIRE(OpenPanel(c.window));
        Button* button = nullptr;  // some come later than their window
        for (int frame = 0; frame < 600 && !button; frame++) {
            Stage::Frame();
            if (const PanelMark* panel = PanelMark::Uppermost())
                for (Button* one : panel->Object().AllBelow<Button>())
                    if (one->Object().Name() == c.pays) button = one;
        }
        REQUIRE(button);
        CHECK_FALSE(button->CanBePressed());
        Stage::Wait(0.6);
        CHECK(button->CanBePressed());
    }
}

TEST_CASE("a second tap leaves the player the old money that was to be kept") {
    for (std::string button : {"Free", "Gems"}) {
        CAPTURE(button);
        Glass glass(kHospitals[1], {720, 1280});
        Store().SetInt("0money", 5000);
        Hospital().Wallet().UpdateGem(100 - Hospital().Wallet().totalGem);
        REQUIRE(OpenPanel("old-money"));
        for (int frame = 0; frame < 600 && !PanelMark::Uppermost(); frame++) Stage::Frame();
        REQUIRE(PanelMark::Uppermost());
        Stage::Wait(3);
        PanelMark::Uppermost()->Object().GetBelow<Slider>()->SetValue(0.5f);
        CHECK(Interface::PressButton(button));
        Stage::Wait(0.2);
        CHECK_FALSE(Interface::PressButton(button));
        CHECK(Store().GetInt("0money") == 2500);
        CHECK(Hospital().Wallet().totalGem == (button == "Gems" ? 90 : 100));
        Stage::Wait(0.5);
        CHECK(Interface::PressButton(button));
    }
}

TEST_CASE("a window that opens by itself plays no video for a thumb that was meant for the game") {
    struct {
        const char* story;
        double down, up;  // seconds after the window has opened
        bool isPressed;
    } cases[] = {{"steers already", -1, 0.8, false},
                 {"comes to steer on", 0.1, 0.2, false},
                 {"comes to steer on, and stays", 0.4, 0.8, false},
                 {"is meant for it", 0.7, 0.8, true}};
    Glass glass(kHospitals[0], {720, 1280});
    auto close = [] {
        while (!PanelMark::Uppermost()) Stage::Frame();
        Stage::Wait(1);
        PanelMark::Uppermost()->wayOut->Press(), Stage::Wait(1);
        REQUIRE_FALSE(PanelMark::Uppermost());
    };
    PiggyBankController::Begin();
    Store().SetFloat("piggyBankAmount", 50);
    close();
    std::string pressed;
    Interface::onButton.Add(*glass.joystick,
                            [&pressed](Button& button) { pressed = button.Object().Name(); });
    for (std::string window : {"starter-pack", "piggy-bank"}) {
        CAPTURE(window);
        std::string video = window == "piggy-bank" ? "PurchaseButton" : "Buy starterpacknew";
        OpenPanel(window), Stage::Wait(2);
        Vector2 place = World::Get().Find(video)->Get<UiRect>()->ScreenCenter();
        close();
        for (auto& c : cases) {
            CAPTURE(std::string(c.story));
            if (c.down < 0) Input::PointerDown(place), Stage::Frame();
            OpenPanel(window);
            while (!PanelMark::Uppermost()) Stage::Frame();
            if (c.down > 0) Stage::Wait(c.down), Input::PointerDown(place);
            Stage::Wait(c.up - std::max(c.down, 0.0)), Input::PointerUp(place);
            pressed.clear(), Stage::Frame();
            CHECK(pressed == (c.isPressed ? video : ""));
            close();
        }
    }
}

TEST_CASE("prizes in flight don't hang over the settings, which stop the game") {
    Glass glass(kHospitals[0], {720, 1280});
    Hospital().Hud().FlyGems(5);
    Stage::Wait(0.5);
    REQUIRE(Interface::PressButton("Settings"));
    Stage::Wait(5);
    const int settings = Canvas::Of(*World::Get().Find("GameSettings"))->order;
    for (Canvas* canvas : World::Get().FindAll<Canvas>()) {
        CAPTURE(canvas->Object().Path());
        CHECK((canvas->isInWorld || canvas->order <= settings || !canvas->Object().GetBelow<Image>()));
    }
}
