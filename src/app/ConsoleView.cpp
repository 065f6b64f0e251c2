#include "app/ConsoleView.h"

#include <algorithm>

#include "app/Console.h"
#include "engine/DeveloperMode.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/interface/Interface.h"
#include "engine/interface/Kit.h"
#include "services/GameSettings.h"

namespace {
constexpr int kInFront = 1000;
constexpr float kHeight = 560, kMargin = 20, kInputHeight = 72;
constexpr size_t kLines = 60;
constexpr const char* kColors[] = {"#DCE6FF", "#FFD873", "#FF9C8F"};  // by level
}  // namespace

void ConsoleView::OnCreated() {
    GameSettings::onDebugConsole.Add(this, [this] { Toggle(); });
}

void ConsoleView::OnFrame() {
    if (!DeveloperMode::isOn) return;
    if (Input::IsKeyDown(Key::F1)) Toggle();
    Console* console = Console::Instance();
    if (console && console->IsIdle() && console->print) {
        console->print = nullptr;                         // scripts answer on standard output
        if (panel->IsShown()) Interface::Select(*input);  // after a command that tapped something else
    }
    if (panel && panel->IsShown()) ShowLog();
}

void ConsoleView::Toggle() {
    if (!panel)
        Build();
    else
        panel->SetActive(!panel->IsActiveSelf());
    if (panel->IsShown()) Interface::Select(*input);  // what is typed next would be cheat keys
}

void ConsoleView::Build() {
    panel = MakeCanvas("Console canvas", kInFront, &Object());
    Image& back = MakeRect("Console panel", panel.Get(), {0, kHeight}, {0, -kHeight / 2}).Add<Image>();
    back.Rect().Anchor({0, 1}, {1, 1}).SetPlace({0, -kHeight / 2});
    back.paint = Color::Hex(0x1B2544, 0.9f);
    back.catchesTouch = true;

    ScrollView& view =
        MakeScrollView("Log view", &back.Object(), {-2 * kMargin, -kInputHeight - 2 * kMargin});
    view.Rect().Anchor({0, 0}, {1, 1}).SetPlace({0, kInputHeight / 2});
    Label& log = MakeRect("Log", &view.content->Object(), {0, 0}).Add<Label>();
    log.Rect().Fill();
    log.style.size = 19, log.style.align = 0;
    log.wraps = true;
    list = view, lines = log;

    InputField& field =
        MakeRect("Command", &back.Object(), {-2 * kMargin - 90, kInputHeight}).Add<InputField>();
    field.Rect().Anchor({0, 0}, {1, 0}).SetPlace({-45, kInputHeight / 2 + kMargin / 2});
    field.hint = "help";
    field.onSubmit.Add(this, [this](const std::string& line) { Submit(line); });
    input = field;

    Kit::AddRoundButton(back.Object(), "Close console", "cross", Kit::Tone::Red, 62, {-50, 46}, {1, 0})
        .button.onClick.Add(this, [this] { Toggle(); });
}

void ConsoleView::Submit(const std::string& line) {
    Console* console = Console::Instance();
    if (!console || !console->IsIdle() || line.empty()) return;
    std::string command = line;  // the field gives up its text
    input->SetText("");
    Log::Info("> {}", command);
    console->print = [](const std::string& answer) { Log::Info("{}", answer); };
    console->Submit(std::move(command));
}

void ConsoleView::ShowLog() {
    const auto& log = Log::Lines();
    std::string text;
    for (size_t i = log.size() - std::min(log.size(), kLines); i < log.size(); i++)
        text.append("<color=")
            .append(kColors[int(log[i].level)])
            .append(">")
            .append(log[i].text)
            .append("</color>\n");
    if (text == lines->text) return;
    lines->SetText(text);
    // The newest lines are in sight, however long an answer is.
    TextStyle wrapped = lines->style;
    wrapped.width = list->Rect().Size().x;
    list->content->size = {wrapped.width, TextLayout(text, wrapped).Size().y};
    list->SetOffset(list->MostOffset());
}
