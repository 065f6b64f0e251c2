#include "content/interface/HudView.h"

#include "content/interface/CanvasOrder.h"
#include "engine/interface/TurnsWithScreen.h"

namespace {
using Spot = TurnsWithScreen::Spot;

// An invisible rectangle that lines its children up.
SceneObject& AddLine(SceneObject& parent, const char* name, Vector2 spacing, const Spot& upright,
                     const Spot& lying, const Spot& squarish) {
    SceneObject& line = MakeRect(name, &parent, upright.size);
    AddLayout(line, upright.kind, spacing);
    line.Add<TurnsWithScreen>().Set(upright, lying, squarish);
    return line;
}

// Buttons come and go with what the hospital offers. All of them stay in reach, from the upper corner on.
SceneObject& AddButtons(SceneObject& canvas, const char* name, float side, Vector2 spacing,
                        const Spot& upright, const Spot& lying, const Spot& squarish) {
    SceneObject& line = AddLine(canvas, name, spacing, upright, lying, squarish);
    line.Get<UiRect>()->Pivot({side, 1});
    line.Get<Layout>()->shrinksToFit = true;
    return line;
}

// Ways to the menus, in one row along the lower edge, from the right corner on: lying, the thumb is there.
SceneObject& AddDock(SceneObject& canvas) {
    constexpr Spot kRow{{1, 0}, {-10, 106}, {700, 94}, Layout::Kind::Row};
    SceneObject& dock = AddLine(canvas, "Menus", {4, 0}, kRow, kRow, kRow);
    dock.Get<UiRect>()->Pivot({1, 1});
    dock.Get<Layout>()->growsToFit = true;
    return dock;
}

// Buttons that lead elsewhere stay near the settings.
SceneObject& AddTools(SceneObject& header) {
    constexpr float kScale = 0.85f;  // between the screen's edge and the counters
    constexpr Spot kBesideSettings{{1, 1}, {-88, -52}, {0, 94}}, kBesideLevel{{0, 1}, {470, -52}, {0, 94}};
    SceneObject& tools = AddLine(header, "Tools", {4, 0}, kBesideSettings, kBesideLevel, kBesideSettings);
    tools.Get<Layout>()->growsToFit = true;
    tools.Get<UiRect>()->Pivot({1, 0.5f});
    tools.SetLocalScale({kScale, kScale, 1});
    return tools;
}

Kit::Counter AddHidden(SceneObject& parent, const char* name, const char* icon, float width) {
    Kit::Counter counter = Kit::AddCounter(parent, name, icon, width);
    UiRect& reach = counter.plus.Rect();  // between those of the row above and of the offers
    reach.size.y = 62, reach.SetPlace({0, -4});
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
    constexpr Vector2 kCounters{560, 44};
    constexpr Spot kBelowLevel{{0, 1}, {298, -120}, kCounters},
        kBesideSettings{{1, 1}, {-372, -52}, kCounters};
    SceneObject& counters = AddLine(header, "Counters", {22, 0}, kBelowLevel, kBesideSettings, kBelowLevel);
    constexpr float kEventScale = 0.88f;  // what is there for a while steps back
    constexpr Spot kThirdRow{{0, 1}, {262, -174}, kCounters}, kBelowOthers{{1, 1}, {-338, -106}, kCounters};
    SceneObject& eventCounters =
        AddLine(header, "Event counters", {22, 0}, kThirdRow, kBelowOthers, kThirdRow);
    eventCounters.SetLocalScale({kEventScale, kEventScale, 1});
    SceneObject& tools = AddTools(header);
    SceneObject& menus = AddDock(canvas);
    using Kind = Layout::Kind;
    SceneObject& offers =
        AddButtons(canvas, "Offers", 0, {12, 12}, {{0, 1}, {14, -204}, {96, 640}, Kind::Column},
                   {{0, 1}, {20, -108}, {580, 94}, Kind::Row}, {{0, 1}, {14, -220}, {690, 94}, Kind::Row});
    SceneObject& clocks = AddButtons(
        canvas, "Clocks", 1, {12, 8}, {{1, 1}, {-10, -104}, {96, 480}, Kind::Column},
        {{1, 1}, {-10, -150}, {96, 440}, Kind::Column}, {{1, 1}, {-10, -104}, {96, 480}, Kind::Column});
    return {canvas,
            joystick,
            header,
            level,
            Kit::AddCounter(counters, "Money", "coin", kWidths[0]),
            Kit::AddCounter(counters, "Gems", "gem", kWidths[1]),
            Kit::AddCounter(counters, "Tokens", "token", kWidths[2]),
            AddHidden(eventCounters, "Ammunition", "flask", kWidths[1]),
            settings,
            tools,
            menus,
            offers,
            clocks};
}
