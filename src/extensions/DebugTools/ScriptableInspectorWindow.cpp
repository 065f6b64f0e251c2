#include "extensions/DebugTools/ScriptableInspectorWindow.h"

#include <fmt/format.h>

#include "engine/Clipboard.h"
#include "engine/Log.h"
#include "engine/interface/InputField.h"
#include "engine/interface/Kit.h"
#include "engine/interface/ScrollView.h"
#include "engine/interface/Toggle.h"
#include "extensions/CurrencyConverter/CurrencyConverterController.h"
#include "extensions/DebugTools/DebugMenu.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "extensions/PassiveIncome/PassiveIncomeController.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "services/InterstitialsAndBannerController.h"

namespace Quillon::Extensions::DebugTools {

namespace {
template <class Feature>
AnyAsset AssetOf() {
    auto& settings = Feature::Settings();
    return {std::remove_reference_t<decltype(settings)>::kName, settings};
}

struct TypeLook {
    std::string_view name;
    Color color;
};
constexpr TypeLook kTypes[] = {
    // by FieldType
    {"Boolean", Color::Hex(0xF2748B)},      {"Int32", Color::Hex(0x3D97F3)},
    {"Single", Color::Hex(0x2FB79A)},       {"Enum", Color::Hex(0xE0912E)},
    {"String", Color::Hex(0x8E78E8)},       {"List<Int32>", Color::Hex(0x5C7FD0)},
    {"List<Single>", Color::Hex(0x3F9C8B)}, {"List<String>", Color::Hex(0x7560C8)},
    {"Vector2", Color::Hex(0xB48A2C)},      {"Vector3", Color::Hex(0x9C7422)},
    {"Color", Color::Hex(0xC2559A)},
};
}  // namespace

ScriptableInspectorConfig ScriptableInspectorConfig::Get() {
    return {{AssetOf<PiggyBankController>(), AssetOf<CurrencyConverterController>(),
             AssetOf<PassiveIncomeController>(), AssetOf<HospitalSwitchController>(),
             AssetOf<InterstitialsAndBannerController>()}};
}

std::string_view ScriptableInspectorConfig::NameOf(FieldType type) { return kTypes[size_t(type)].name; }
Color ScriptableInspectorConfig::GetColorForType(FieldType type) { return kTypes[size_t(type)].color; }

std::string ScriptableInspectorConfig::Text() const {
    std::string text;
    for (const AnyAsset& config : configs)
        for (const AssetField& field : config.fields)
            text += fmt::format("{}\t{}\t{}\n", config.name, field.name, field.read(config.asset));
    return text;
}

void ScriptableInspectorConfig::CopyDataToClipboard() const {
    Clipboard::SetText(Text());
    Log::Info("Scriptable Objects data copied!");
}

// ---- How it looks

namespace {
constexpr float kRow = 118, kControl = 62;
constexpr Color kFieldSheet = Color::Hex(0xE2ECFB);

void AddChoice(SceneObject& row, const AnyAsset& asset, const AssetField& field) {
    Kit::ButtonParts button = Kit::AddButton(row, "Value", field.read(asset.asset), Kit::Tone::Orange, "",
                                             {kWindowWidth - 24, kControl}, {0, 40}, {0.5f, 0});
    button.button.onClick.Add(row, [button, &field, asset = asset.asset] {  // on to the next value
        std::string now = field.read(asset);
        size_t place = size_t(std::ranges::find(field.choices, now) - field.choices.begin());
        field.write(asset, field.choices[(place + 1) % field.choices.size()]);
        button.label.SetText(field.read(asset));
    });
}

Image* AddPreview(InputField& input) {
    Image& preview =
        MakeRect("Preview", &input.Object(), Vector2(kControl - 16), {-kControl / 2, 0}, {1, 0.5f})
            .Add<Image>();
    preview.radius = 12;
    return &preview;
}

void AddControl(SceneObject& row, const AnyAsset& asset, const AssetField& field) {
    if (field.type == FieldType::Enum) return AddChoice(row, asset, field);
    if (field.type == FieldType::Flag) {
        auto& toggle = MakeRect("Value", &row, {116, 58}, {-74, 40}, {1, 0}).Add<Toggle>();
        toggle.SetSilently(field.read(asset.asset) == fields::Write(true));
        toggle.onChange.Add(
            toggle, [&field, asset = asset.asset](bool isOn) { field.write(asset, fields::Write(isOn)); });
        return;
    }
    auto& input =
        MakeRect("Value", &row, {kWindowWidth - 24, kControl}, {0, 40}, {0.5f, 0}).Add<InputField>();
    input.style.size = 24;
    input.SetSilently(field.read(asset.asset));
    Ref<Image> preview = field.type == FieldType::Color ? AddPreview(input) : nullptr;
    auto show = [preview, &field, asset = asset.asset] {
        Color color;
        if (preview && fields::Read(field.read(asset), color))
            preview->paint = Paint(color, color, 3, kFieldSheet);
    };
    show();
    input.onChange.Add(input, [show, &field, asset = asset.asset](const std::string& text) {
        field.write(asset, text);  // what doesn't fit leaves it as it was
        show();
    });
}

void AddField(SceneObject& list, const AnyAsset& asset, const AssetField& field) {
    Image& sheet = MakeRect(std::string(field.name).c_str(), &list, {kWindowWidth, kRow}).Add<Image>();
    sheet.paint = kFieldSheet, sheet.radius = 18;
    SceneObject& row = sheet.Object();
    Label& name = Kit::AddText(row, "Name", field.name, 22, Kit::kText, {430, 34}, {228, -24}, {0, 1});
    name.style.align = 0;
    Kit::AddText(row, "Type", ScriptableInspectorConfig::NameOf(field.type), 19,
                 ScriptableInspectorConfig::GetColorForType(field.type), {130, 30}, {-74, -24}, {1, 1});
    AddControl(row, asset, field);
}
}  // namespace

WindowActivator& AddScriptableInspectorWindow(SceneObject& canvas) {
    Kit::Panel panel = Kit::MakePanel(canvas, "Config window", "Config", 640, Kit::Tone::Purple);
    panel.root.Hide();
    auto& window = panel.root.Add<WindowActivator>();
    ScrollView& view = MakeScrollView("List", &panel.content, {kWindowWidth, 780});
    SceneObject& list = view.content->Object();
    AddLayout(list, Layout::Kind::Column, {0, 10}, true);
    const ScriptableInspectorConfig inspected = ScriptableInspectorConfig::Get();
    for (const AnyAsset& asset : inspected.configs) {
        Kit::AddText(list, "Asset", asset.name, 27, Kit::kText, {kWindowWidth, 48});
        for (const AssetField& field : asset.fields) AddField(list, asset, field);
        if (asset.fields.empty())
            Kit::AddText(list, "Empty", "No fields", 22, Kit::kFaintText, {kWindowWidth, 36});
    }
    Kit::AddButton(panel.buttons, "Copy config", "Copy").button.onClick.Add(window, [] {
        ScriptableInspectorConfig::Get().CopyDataToClipboard();
    });
    return window;
}

}  // namespace Quillon::Extensions::DebugTools
