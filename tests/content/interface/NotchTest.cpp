#include <algorithm>

#include "content/PhoneSide.h"
#include "content/Scenes.h"
#include "content/interface/PanelCatalogue.h"
#include "engine/Stage.h"
#include "engine/interface/Button.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Interface.h"
#include "engine/interface/PanelMark.h"
#include "engine/interface/Screen.h"
#include "engine/interface/ScrollView.h"
#include "guidance/Lessons.h"
#include "sdk/CoreManager.h"
#include "sdk/desktop/DesktopPhone.h"
#include "services/database/DatabaseController.h"

namespace {
struct PhoneShape {
    const char* story;
    Vector2 pixels;
    Vector4 notch;  // left, top, right, bottom
};

// Things that scroll come into view when the player wants it.
bool IsInList(const SceneObject& object) {
    for (const SceneObject* at = &object; at; at = at->Parent())
        if (at->Get<ScrollView>()) return true;
    return false;
}

// Signs without a panel, lessons that are known, and what a new hospital doesn't have yet.
constexpr std::string_view kNotOnFirstDay[] = {"needed-level", "compass",    "quests-lesson", "special-pack",
                                               "rich-visitor", "piggy-bank", "old-money"};
}  // namespace

TEST_CASE("a notch hides no button of any panel") {
    const PhoneShape shapes[] = {
        {"upright", {720, 1560}, {0, 90, 0, 50}},
        {"lying on either side", {1560, 720}, {90, 0, 90, 42}},
        {"small", {400, 700}, {0, 50, 0, 30}},
    };
    for (const PhoneShape& shape : shapes) {
        CAPTURE(std::string(shape.story));
        for (std::string_view name : PanelNames()) {
            CAPTURE(std::string(name));
            Stage stage;
            Quillon::Extensions::Database::DatabaseController::Open();
            RegisterScenes();
            KnowLessons();
            for (const char* key : {"activeLotteryBool", "lotteryTrigger", "LotteryTutorialEnd"})
                Store().SetInt(key, 1);
            Screen::pixels = shape.pixels;
            Qz::DesktopPhone::notch = shape.notch;
            AddPhoneSide();
            World::Get().OpenNow(*World::Get().FindRecipe("ThematicHospitalScene"));
            Stage::Wait(3);
            REQUIRE(OpenPanel(name));
            Stage::Wait(7);
            Interface::WidgetAt({0, 0});  // arranges all
            int buttons = 0;
            for (Button* button : World::Get().FindAll<Button>()) {
                const Canvas* canvas = Canvas::Of(button->Object());
                if (!canvas || canvas->isInWorld || IsInList(button->Object())) continue;
                CAPTURE(button->Object().Path());
                const SceneObject* face = button->Object().Child("Body");  // thumbs reach further
                CHECK(Qz::CoreManager::SafeAreaCheck(*(face ? face : &button->Object())->Get<UiRect>()));
                buttons++;
            }
            CHECK(buttons > 0);
            CHECK((std::ranges::count(kNotOnFirstDay, name) == 1 || PanelMark::Uppermost()));
        }
    }
    Qz::DesktopPhone::notch = Vector4(0);
    Screen::pixels = {720, 1280}, Screen::unsafe = Vector4(0);
}
