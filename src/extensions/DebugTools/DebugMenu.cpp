#include "extensions/DebugTools/DebugMenu.h"

#include <fmt/format.h>

#include "engine/AssetFile.h"
#include "engine/DeveloperMode.h"
#include "engine/interface/Kit.h"
#include "extensions/DebugTools/CheatCheck.h"
#include "extensions/DebugTools/DeveloperCheats.h"
#include "extensions/DebugTools/EditorCheats.h"
#include "extensions/DebugTools/PermanentSaveWindow.h"
#include "extensions/DebugTools/QuillonDebugTools.h"
#include "extensions/DebugTools/ScriptableInspectorWindow.h"
#include "extensions/DebugTools/StatisticsToolOverlay.h"
#include "extensions/DebugTools/TimeMachineConfig.h"
#include "extensions/DebugTools/VibrationTest.h"
#include "extensions/DebugTools/sceneHack.h"
#include "services/TestGroupControl.h"

namespace Quillon::Extensions::DebugTools {

namespace {
constexpr int kInFront = 990;  // of all but the phone's own messages and the console
constexpr float kGap = 14;

SceneObject& AddGrid(SceneObject& content, const char* name, int columns) {
    SceneObject& grid = MakeRect(name, &content, {kWindowWidth, 0});
    Layout& layout = AddLayout(grid, Layout::Kind::Grid, Vector2(kGap), true);
    layout.columns = columns;
    return grid;
}

Button& AddCell(SceneObject& grid, const char* text, Kit::Tone tone, const char* icon, int columns) {
    float width = (kWindowWidth + kGap) / float(columns) - kGap;
    return Kit::AddButton(grid, text, text, tone, icon, {width, 84}).button;
}

void AddCheats(SceneObject& content, WindowActivator& menu, Component& host) {
    SceneObject& grid = AddGrid(content, "Cheats", 3);
    for (const DeveloperCheat& cheat : DeveloperCheats())
        AddCell(grid, cheat.name, Kit::Tone::Green, cheat.icon, 3).onClick.Add(menu, [&menu, &host, &cheat] {
            if (cheat.needsScreen) menu.Close();
            cheat.run(host);
        });
    Kit::ButtonParts group = Kit::AddButton(grid, "Test group", "A / B", Kit::Tone::Blue, "exchange",
                                            {(kWindowWidth + kGap) / 3 - kGap, 84});
    group.button.onClick.Add(menu, [label = Ref<Label>(group.label)] {
        auto* test = TestGroupControl::Instance();
        if (!test) return;
        test->textGroupText = label;
        test->ChangeTestGroup();
    });
}

void AddScenes(SceneObject& content, WindowActivator& menu) {
    static constexpr struct {
        const char* name;
        int scene;
    } kScenes[] = {{"People", 1}, {"Beauty", 3}, {"Pets", 4}, {"Islands", 2}};
    SceneObject& grid = AddGrid(content, "Scenes", 4);
    for (auto& [name, scene] : kScenes) {
        Button& button = AddCell(grid, name, Kit::Tone::Orange, "", 4);
        auto& way = button.Object().Add<sceneHack>();
        way.sceneIndex = scene;
        button.onClick.Add(way, [&menu, &way] { menu.Close(), way.loadScene(); });
    }
}

TimeMachineConfig& TimeMachine() {
    static auto config = LoadConfig<TimeMachineConfig>();
    return config;
}

void AddTimeMachine(SceneObject& content) {
    TimeMachineConfig& time = TimeMachine();
    Label& scale = Kit::AddText(content, "Time scale", "", 28, Kit::kText, {kWindowWidth, 40});
    SceneObject& grid = AddGrid(content, "Time machine", 5);
    struct Step {
        const char* text;
        bool isSmall, isPositive;
    };
    auto addStep = [&grid, &time](Step step) {
        AddCell(grid, step.text, Kit::Tone::Blue, "", 5).onClick.Add(grid, [&time, step] {
            time.SetTimeScale(step.isSmall, step.isPositive);
        });
    };
    addStep({"<<", false, false});
    addStep({"<", true, false});
    Kit::ButtonParts pause =
        Kit::AddButton(grid, "Pause", "", Kit::Tone::Orange, "pause", {(kWindowWidth + kGap) / 5 - kGap, 84});
    pause.button.onClick.Add(grid, [&time] { time.TogglePause(); });
    addStep({">", true, true});
    addStep({">>", false, true});
    auto show = [&scale, pause] {
        double now = Clock::Get().Scale();
        scale.SetText(fmt::format("Current Time Scale:{:.2f}", now));
        pause.Set("", now == 0 ? "arrow" : "pause");
    };
    time.OnTimeScaleChange.Add(grid, show);
    show();
}
// At the edge where no thumb steers.
void AddHudButtons(SceneObject& canvas, WindowActivator& menu) {
    constexpr float kSize = 66, kStep = 78;
    auto add = [&canvas](const char* name, const char* icon, Kit::Tone tone, int place) {
        return Kit::AddRoundButton(canvas, name, icon, tone, kSize, {-44, 50 + kStep * float(place)}, {1, 0});
    };
    add("Open debug menu", "wrench", Kit::Tone::Purple, 0).button.SetClick(menu, [&menu] { menu.Open(); });
    Kit::ButtonParts money = add("MoneyCheat", "coin", Kit::Tone::White, 1),
                     gems = add("GemCheat", "gem", Kit::Tone::White, 2);
    for (const Kit::ButtonParts* one : {&money, &gems}) one->icon.color = {};  // coloured pictures, not signs
    money.button.SetClick(menu, [] { Give(Currency::Money, 1000); });
    gems.button.SetClick(menu, [] { Give(Currency::Gems, 50); });
    auto& check = canvas.Add<CheatCheck>();
    check.MoneyCheat = money.Object(), check.GemCheat = gems.Object();
}
}  // namespace

void AddDebugMenu() {
    if (!DeveloperMode::isOn) return;
    SceneObject& object = SceneObject::Make("Debug tools");
    object.Hide();
    SceneObject& canvas = MakeCanvas("Debug canvas", kInFront, &object);
    Kit::Panel panel = Kit::MakePanel(canvas, "Debug menu", "Debug", 640, Kit::Tone::Purple);
    panel.root.Hide();
    auto& menu = panel.root.Add<WindowActivator>();
    auto& tools = object.Add<QuillonDebugTools>();
    tools.mainWindowActivator = menu;
    AddCheats(panel.content, menu, tools);
    AddTimeMachine(panel.content);
    AddScenes(panel.content, menu);

    SceneObject& windows = AddGrid(panel.content, "Tools", 4);
    struct Tool {
        const char* name;
        WindowActivator& window;
    };
    for (Tool tool :
         {Tool{"Saves", AddPermanentSaveWindow(canvas)}, Tool{"Config", AddScriptableInspectorWindow(canvas)},
          Tool{"Stats", AddStatisticsOverlay(canvas)}, Tool{"Haptics", AddVibrationTest(canvas)}})
        AddCell(windows, tool.name, Kit::Tone::Purple, "", 4)
            .onClick.Add(menu, [&menu, &window = tool.window] {
                menu.Close();
                window.Object().IsShown() ? window.Close() : window.Open();
            });
    panel.buttons.Hide();
    AddHudButtons(canvas, menu);
    object.Add<EditorCheats>();
    object.Show();
}

}  // namespace Quillon::Extensions::DebugTools
