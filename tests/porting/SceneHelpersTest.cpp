#include "../sdk/ScriptedPhone.h"
#include "engine/DeveloperMode.h"
#include "porting/MyDontDestory.h"
#include "porting/SetCn.h"
#include "porting/TapRun.h"

using namespace Kx;

TEST_CASE("only a developer's quick taps open the testers' windows") {
    const struct {
        const char* story;
        bool isDeveloper;
        int taps;
        double gap;  // seconds
        int windows, otherWindows;
    } cases[] = {{"eight", true, 8, 0.9, 1, 0},
                 {"ten", true, 10, 0.9, 1, 1},
                 {"sixteen", true, 16, 0.5, 2, 1},
                 {"slow", true, 20, 1.1, 0, 0},
                 {"a player", false, 20, 0.5, 0, 0}};
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        ScriptedPhone phone;
        DeveloperMode::isOn = c.isDeveloper;
        SceneObject& object = MakeRect("Title", nullptr, {200, 80});
        Button& button = object.Add<Button>();
        int clicks = 0;
        object.Add<MultiTap5Button>().onClick.Add(button, [&] { clicks++; });
        object.Add<tovrasel>();
        for (int tap = 0; tap < c.taps; tap++) {
            button.Press();
            Stage::Wait(c.gap);
        }
        CHECK(phone.Count("screenDebugDialog") == c.windows);
        CHECK(phone.Count("showTqDebugDialog") == c.otherWindows);
        CHECK(clicks == c.windows);
    }
}

TEST_CASE("English labels get their Chinese names, and all others stay") {
    Stage stage;
    for (auto& [before, after] :
         {std::pair("X-RAY", "X 光片"), {"XRAY", "X 光"}, {"x-ray", "x-ray"}, {"", ""}}) {
        Label& label = MakeRect("Label", nullptr, {200, 80}).Add<Label>();
        label.SetText(before);
        SetCn& translator = label.Object().Add<SetCn>();
        translator.text = label;
        translator.Run(translator.WiatShowCn());
        Stage::Wait(0.1);
        CHECK(label.text == after);
    }
}

TEST_CASE("what is to be kept outlives its scene") {
    Stage stage;
    World::Get().OpenNow({1, "First", [] { Stage::Put("Kept").Add<MyDontDestory>(), Stage::Put("Left"); }});
    World::Get().OpenNow({2, "Second", [] {}});
    CHECK(World::Get().Find("Kept"));
    CHECK_FALSE(World::Get().Find("Left"));
}
