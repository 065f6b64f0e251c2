#include "content/interface/HudView.h"

#include <algorithm>

#include "content/interface/CanvasOrder.h"
#include "engine/interface/Screen.h"
#include "engine/interface/TurnsWithScreen.h"

namespace {
using Spot = TurnsWithScreen::Spot;

// A lying screen narrower than this has no room for the counters beside the level: they go below it.
constexpr float kBesideLevel = 955;

// Squarer than a phone: lying on its side it has more height than width to spare.
bool IsTablet() {
    constexpr float kLongSide = 1150;
    return std::max(Screen::Size().x, Screen::Size().y) < kLongSide;
}

// An invisible rectangle that lines its children up.
SceneObject& AddLine(SceneObject& parent, const char* name, Vector2 spacing, Spot upright, Spot lying,
                     float lyingWidth = 0) {
    SceneObject& line = MakeRect(name, &parent, upright.size);
    AddLayout(line, upright.kind, spacing);
    line.Add<TurnsWithScreen>().Set(upright, lying, lyingWidth);
    return line;
}

// Buttons come and go with what the hospital offers. All of them stay in reach, from the upper corner on.
SceneObject& AddButtons(SceneObject& canvas, const char* name, float side, Vector2 spacing, Spot upright,
                        Spot lying) {
    SceneObject& line = AddLine(canvas, name, spacing, upright, lying);
    line.Get<UiRect>()->Pivot({side, 1});
    Layout& layout = *line.Get<Layout>();
    layout.columns = 2, layout.shrinksToFit = true;
    return line;
}

// Buttons that lead elsewhere stay near the settings, so that the columns below are left to what has news.
SceneObject& AddTools(SceneObject& header) {
    constexpr float kScale = 0.85f;  // between the screen's edge and the counters
    // Between the level and the counters, or beside the menus.
    Spot lying = IsTablet() ? Spot{{1, 1}, {-232, -192}, {0, 104}} : Spot{{0, 1}, {470, -52}, {0, 104}};
    SceneObject& tools =
        AddLine(header, "Tools", {4, 0}, {{1, 1}, {-88, -52}, {0, 104}}, lying, kBesideLevel);
    tools.Get<Layout>()->growsToFit = true;
    tools.Get<UiRect>()->Pivot({1, 0.5f});
    tools.SetLocalScale({kScale, kScale, 1});
    return tools;
}

Kit::Counter AddHidden(SceneObject& parent, const char* name, const char* icon, float width) {
    Kit::Counter counter = Kit::AddCounter(parent, name, icon, width);
    counter.object.Hide();
    return counter;
}
}  // namespace

HudView HudView::Make() {
    SceneObject& canvas = MakeCanvas("HUD", CanvasOrder::kHud);
    Joystick& joystick = MakeJoystick(canvas);
    SceneObject& header = MakeRect("Header", &canvas, {0, 0});
    header.Get<UiRect>()->Fill();

    Kit::LevelBadge level = Kit::AddLevelBadge(header, "Level");
    level.object.Get<UiRect>()->Anchor({0, 1}).SetPlace({148, -52});
    Kit::ButtonParts settings =
        Kit::AddRoundButton(header, "Settings", "gear", Kit::Tone::White, 60, {-46, -52}, {1, 1});

    constexpr float kWidths[] = {214, 152, 138};  // of the counters' columns in both rows
    SceneObject& counters = AddLine(header, "Counters", {22, 0}, {{0, 1}, {298, -120}, {560, 44}},
                                    {{1, 1}, {-372, -52}, {560, 44}}, kBesideLevel);
    SceneObject& eventCounters = AddLine(header, "Event counters", {22, 0}, {{0, 1}, {298, -180}, {560, 44}},
                                         {{1, 1}, {-372, -112}, {560, 44}}, kBesideLevel);
    SceneObject& tools = AddTools(header);
    using Kind = Layout::Kind;
    // Above the thumb's half, and beside the joystick's corner.
    SceneObject& menus =
        AddButtons(canvas, "Menus", 1, {8, 4}, {{1, 1}, {-14, -150}, {96, 820}, Kind::Column},
                   {{1, 1}, {-14, -166}, {200, 534}, Kind::Grid});
    float belowCounters = IsTablet() ? -210.0f : -112.0f;
    SceneObject& offers =
        AddButtons(canvas, "Offers", 0, {12, 12}, {{0, 1}, {14, -210}, {96, 760}, Kind::Column},
                   {{0, 1}, {20, belowCounters}, {580, 104}, Kind::Row});
    return {canvas,
            joystick,
            header,
            level,
            Kit::AddCounter(counters, "Money", "coin", kWidths[0]),
            Kit::AddCounter(counters, "Gems", "gem", kWidths[1]),
            Kit::AddCounter(counters, "Tokens", "token", kWidths[2]),
            AddHidden(eventCounters, "Hearts", "heart", kWidths[2]),
            AddHidden(eventCounters, "Tickets", "ticket", kWidths[0]),
            AddHidden(eventCounters, "Ammunition", "battery", kWidths[1]),
            settings,
            tools,
            menus,
            offers};
}
