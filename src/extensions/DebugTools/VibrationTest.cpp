#include "extensions/DebugTools/VibrationTest.h"

#include "engine/interface/Kit.h"
#include "sdk/MMVibrationManager.h"

namespace Quillon::Extensions::DebugTools {

WindowActivator& AddVibrationTest(SceneObject& canvas) {
    using enum HapticPreset;
    constexpr struct {
        const char* name;
        HapticPreset type;
    } kTypes[] = {{"Light", LightImpact},   {"Soft", SoftImpact}, {"Selection", Selection},
                  {"Medium", MediumImpact}, {"Success", Success}, {"Fail", Failure}};
    Kit::Panel panel = Kit::MakePanel(canvas, "Haptics window", "Haptics", 640, Kit::Tone::Purple);
    panel.root.Hide();
    auto& window = panel.root.Add<WindowActivator>();
    SceneObject& grid = MakeRect("Types", &panel.content, {592, 0});
    AddLayout(grid, Layout::Kind::Grid, {14, 14}, true).columns = 2;
    for (const auto& one : kTypes)
        Kit::AddButton(grid, one.name, one.name, Kit::Tone::Blue, "vibration", {289, 90})
            .button.onClick.Add(window,
                                [type = one.type] { Fendrel::Tremora::MMVibrationManager::Haptic(type); });
    panel.buttons.Hide();
    return window;
}

}  // namespace Quillon::Extensions::DebugTools
