#include "ScriptedPhone.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Screen.h"
#include "sdk/CoreManager.h"

using namespace Qz;

TEST_CASE("a notch hides what reaches out of the safe area") {
    const struct {
        const char* story;
        Vector2 middle;  // in pixels, from the upper left corner
        Vector2 pivot;
        const char* safe;
        bool isSeen;
    } cases[] = {
        {"below the notch's lower edge",
         {150, 180},
         {0.5f, 0.5f},
         R"({"left":0,"top":80,"right":1080,"bottom":1840})",
         true},
        {"half behind the notch",
         {150, 80},
         {0.5f, 0.5f},
         R"({"left":0,"top":80,"right":1080,"bottom":1840})",
         false},
        {"the same, hung by its corner",
         {150, 180},
         {0, 0},
         R"({"left":0,"top":80,"right":1080,"bottom":1840})",
         true},
        {"out on the right",
         {1000, 900},
         {0.5f, 0.5f},
         R"({"left":0,"top":80,"right":1080,"bottom":1840})",
         false},
        {"the phone doesn't tell", {150, 180}, {0.5f, 0.5f}, "", false},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        ScriptedPhone phone;
        phone.answers = {{"getScreenSafeRect", c.safe}};
        Screen::pixels = {1080, 1920};
        constexpr float kPerUnit = 1.5f;
        SceneObject& canvas = *MakeCanvas("Canvas", 1).Parent();
        SceneObject& button = MakeRect("Button", &canvas, Vector2(200, 100) / kPerUnit, {0, 0}, {0, 1});
        UiRect& rect = button.Get<UiRect>()->Pivot(c.pivot);
        Vector2 pivot = c.middle + (c.pivot - Vector2(0.5f)) * Vector2(200, -100);
        rect.SetPlace(Vector2(pivot.x, -pivot.y) / kPerUnit);
        CHECK(CoreManager::SafeAreaCheck(rect) == c.isSeen);
        CHECK(canvas.ChildCount() == 2);
    }
    Stage stage;
    ScriptedPhone phone;
    CHECK_FALSE(CoreManager::SafeAreaCheck(*MakeRect("On no canvas", nullptr, {20, 10}).Get<UiRect>()));
    Screen::pixels = {720, 1280};
}
