#include "extensions/DebugTools/PermanentSaveWindow.h"

#include <fmt/format.h>

#include "engine/Clipboard.h"
#include "engine/interface/InputField.h"
#include "engine/interface/Kit.h"
#include "extensions/DebugTools/DebugMenu.h"

namespace Quillon::Extensions::DebugTools {

using Config = PermanentSaveConfig;

// ---- The name

void PermanentSaveSlotNameUIView::Initialize(const std::string& defaultName, OnSave onClick, int longest,
                                             std::string_view newTitle) {
    OnSaveClick = std::move(onClick);
    maxNameLenght = longest;
    title->SetText(newTitle);
    error->Object().Hide();
    Object().Show();
    field->SetText(defaultName);
}

void PermanentSaveSlotNameUIView::Save() {
    std::string name = field->Text();
    if (name.empty() || field->Letters() > size_t(maxNameLenght)) {
        error->SetText(
            fmt::format("Save name cannot be empty or cannot has more than {} characters.", maxNameLenght));
        error->Object().Show();
        return;
    }
    Object().Hide();
    OnSaveClick(name);
}

// ---- The slots

void PermanentSaveWindow::Open() {
    WindowActivator::Open();
    ReRender();
}

void PermanentSaveWindow::Save(int slot) {
    auto save = [this, slot](const std::string& name) {
        Config::Get().SaveAllToSlot(slot, name);
        ReRender();
    };
    nameView->Initialize(fmt::format("Saved Slot{}", slot), save, Config::Get().maxNameLenght);
}

void PermanentSaveWindow::Rename(int slot) {
    auto rename = [this, slot](const std::string& name) {
        Config::SetSlotName(name, slot);
        ReRender();
    };
    nameView->Initialize(Config::GetSlotName(slot), rename, Config::Get().maxNameLenght);
}

void PermanentSaveWindow::Export(int slot) {
    Clipboard::SetText(Config::Get().ExportFromSlot(slot));
    Kit::ShowToast(Object(), "Copied to the clipboard");
}

void PermanentSaveWindow::Import(int slot) {
    auto import = [this, slot](const std::string& text) {
        auto mistake = Config::Get().ImportFromText(text, slot);
        Kit::ShowToast(Object(), mistake.value_or("Imported"));
        ReRender();
    };
    const std::string copied = Clipboard::Text();
    nameView->Initialize(copied.empty() ? "Enter imported data" : copied, import,
                         PermanentSaveSlotNameUIView::kAnyLength, "Please enter exported text...");
}

void PermanentSaveWindow::Delete(int slot) {
    Config::Get().DeleteSlot(slot);
    ReRender();
}

// ---- How they look

namespace {
constexpr float kButton = 72;

PermanentSaveSlotNameUIView& AddNameView(SceneObject& canvas) {
    Kit::Panel panel = Kit::MakePanel(canvas, "Save name", "Name", 600, Kit::Tone::Purple);
    panel.root.Hide();
    auto& view = panel.root.Add<PermanentSaveSlotNameUIView>();
    view.field = MakeRect("Field", &panel.content, {540, 76}).Add<InputField>();
    view.title = panel.title;
    view.error = Kit::AddText(panel.content, "Error", "", 24, Color::Hex(0xE04848), {540, 70});
    view.error->wraps = true;
    Kit::AddButton(panel.buttons, "Confirm name", "Save").button.onClick.Add(view, [&view] { view.Save(); });
    return view;
}

using Action = void (PermanentSaveWindow::*)(int slot);
struct SlotButton {
    const char* text;
    Action action;
    Kit::Tone tone;
    bool isForFull, isForEmpty;
};
constexpr SlotButton kSlotButtons[] = {
    {"Load", &PermanentSaveWindow::Load, Kit::Tone::Green, true, false},
    {"Save", &PermanentSaveWindow::Save, Kit::Tone::Blue, true, true},
    {"Rename", &PermanentSaveWindow::Rename, Kit::Tone::Blue, true, false},
    {"Export", &PermanentSaveWindow::Export, Kit::Tone::Orange, true, false},
    {"Import", &PermanentSaveWindow::Import, Kit::Tone::Orange, false, true},
    {"Delete", &PermanentSaveWindow::Delete, Kit::Tone::Red, true, false},
};

// Writes the slot anew.
std::function<void()> AddSlot(SceneObject& content, PermanentSaveWindow& window, int slot) {
    SceneObject& sheet =
        MakeRect(fmt::format("Slot {}", slot).c_str(), &content, {kWindowWidth, kButton + 58});
    Label& name = Kit::AddText(sheet, "Name", "", 28, Kit::kText, {kWindowWidth, 40}, {0, -22}, {0.5f, 1});
    SceneObject& row = MakeRect("Row", &sheet, {kWindowWidth, kButton}, {0, kButton / 2}, {0.5f, 0});
    AddLayout(row, Layout::Kind::Row, {8, 0}).isCentered = true;
    std::vector<Ref<SceneObject>> buttons;
    for (const SlotButton& one : kSlotButtons) {
        Kit::ButtonParts button = Kit::AddButton(row, one.text, one.text, one.tone, "", {111, kButton});
        button.button.onClick.Add(window, [&window, &one, slot] { (window.*one.action)(slot); });
        buttons.emplace_back(button.Object());
    }
    return [&name, buttons, slot] {
        std::string kept = Config::GetSlotName(slot);
        name.SetText(kept.empty() ? "EmptySlot" : kept);
        for (size_t i = 0; i < buttons.size(); i++)
            buttons[i]->SetActive(kept.empty() ? kSlotButtons[i].isForEmpty : kSlotButtons[i].isForFull);
    };
}
}  // namespace

WindowActivator& AddPermanentSaveWindow(SceneObject& canvas) {
    Kit::Panel panel = Kit::MakePanel(canvas, "Saves window", "Saves", 640, Kit::Tone::Purple);
    panel.root.Hide();
    auto& window = panel.root.Add<PermanentSaveWindow>();
    window.pauseGameOnOpened = true;  // or a copy would hold half a visit
    panel.close.SetClick(window, [&window] { window.Close(); });
    window.nameView = AddNameView(canvas);
    std::vector<std::function<void()>> slots;
    for (int slot = 0; slot < Config::Get().slots; slot++)
        slots.push_back(AddSlot(panel.content, window, slot));
    window.ReRender = [slots] {
        for (const auto& write : slots) write();
    };
    SceneObject& readyMade = MakeRect("Ready-made", &panel.content, {kWindowWidth, 0});
    AddLayout(readyMade, Layout::Kind::Grid, {12, 12}, true).columns = 2;
    for (const PermanentSavePreMadeSaveHolder& holder : Config::PreMadeSaveHolders())
        Kit::AddButton(readyMade, holder.name.c_str(), holder.name, Kit::Tone::Green, "", {290, kButton})
            .button.onClick.Add(window, [holder] { Config::LoadDataFromPreMadeHolder(holder); });
    panel.buttons.Hide();
    return window;
}

}  // namespace Quillon::Extensions::DebugTools
