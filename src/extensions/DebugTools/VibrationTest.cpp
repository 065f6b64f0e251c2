/*
 * Builds a hidden window with three sliders and a grid of buttons, each of which plays one haptic
 * preset. The sliders change only their own value labels; nothing passes their values on to the
 * presets.
 */
#include "extensions/DebugTools/VibrationTest.h"

#include "engine/Text.h"
#include "engine/interface/Kit.h"
#include "engine/interface/Slider.h"
#include "sdk/MMVibrationManager.h"

namespace Quillon::Extensions::DebugTools {

// The phone's own presets play as they are; these show what a finer motor could be told.
static void AddSlider(SceneObject& content, const char* name) {
    SceneObject& row = MakeRect(name, &content, {592, 62});
    Kit::AddText(row, "Name", name, 25, Kit::kText, {170, 40}, {85, 0}, {0, 0.5f}).style.align = 0;
    auto& slider = MakeRect("Slider", &row, {310, 60}, {335, 0}, {0, 0.5f}).Add<Slider>();
    Label& value = Kit::AddText(row, "Value", "", 25, Kit::kText, {90, 40}, {-45, 0}, {1, 0.5f});
    auto UpdateTexts = [&value](float now) { value.SetText(NumberText(now, "0.00")); };
    // Subscribed before the starting value is set, because the label begins empty and only this
    // handler writes to it.
    slider.onChange.Add(slider, UpdateTexts);
    slider.SetValue(0.5f);
}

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
    for (const char* value : {"Intensity", "Sharpness", "Duration"}) AddSlider(panel.content, value);
    SceneObject& grid = MakeRect("Types", &panel.content, {592, 0});
    // Two buttons of 289 and the gap of 14 fill the row's 592 exactly, so a change to one of these
    // numbers affects the others.
    AddLayout(grid, Layout::Kind::Grid, {14, 14}, true).columns = 2;
    for (const auto& one : kTypes)
        Kit::AddButton(grid, one.name, one.name, Kit::Tone::Blue, "vibration", {289, 90})
            .button.onClick.Add(window,
                                [type = one.type] { Fendrel::Tremora::MMVibrationManager::Haptic(type); });
    panel.buttons.Hide();
    return window;
}

}  // namespace Quillon::Extensions::DebugTools
