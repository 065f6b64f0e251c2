#include "content/interface/HudView.h"

#include "content/interface/CanvasOrder.h"
#include "engine/interface/TurnsWithScreen.h"

namespace {
using Spot = TurnsWithScreen::Spot;
using Kind = Layout::Kind;

// An invisible rectangle that lines its children up.
SceneObject& AddLine(SceneObject& parent, const char* name, Vector2 spacing, Spot upright, Spot lying,
                     float lyingWidth = 0) {
    SceneObject& line = MakeRect(name, &parent, upright.size);
    AddLayout(line, upright.kind, spacing);
    line.Add<TurnsWithScreen>().Set(upright, lying, lyingWidth);
    return line;
}

Kit::Counter AddHidden(SceneObject& parent, const char* name, const char* icon) {
    Kit::Counter counter = Kit::AddCounter(parent, name, icon, 150);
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
    level.object.Get<UiRect>()->Anchor({0, 1}).SetPlace({126, -52});
    Kit::ButtonParts settings =
        Kit::AddRoundButton(header, "Settings", "gear", Kit::Tone::White, 60, {-46, -52}, {1, 1});

    // On a narrow screen there is no room beside the level: the counters go below it.
    constexpr float kBesideLevel = 920;
    SceneObject& counters = AddLine(header, "Counters", {22, 0}, {{0, 1}, {298, -120}, {560, 44}},
                                    {{1, 1}, {-372, -52}, {560, 44}}, kBesideLevel);
    SceneObject& eventCounters = AddLine(header, "Event counters", {22, 0}, {{0, 1}, {298, -180}, {560, 44}},
                                         {{1, 1}, {-372, -112}, {560, 44}}, kBesideLevel);
    // Menus stay above the thumb's half, offers beside the joystick's corner.
    SceneObject& menus = AddLine(canvas, "Menus", {8, 12}, {{1, 1}, {-62, -430}, {96, 560}, Kind::Column},
                                 {{1, 1}, {-114, -420}, {200, 560}, Kind::Grid});
    menus.Get<Layout>()->columns = 2;
    SceneObject& offers = AddLine(canvas, "Offers", {12, 12}, {{0, 1}, {62, -490}, {96, 560}, Kind::Column},
                                  {{0, 1}, {290, -164}, {540, 104}, Kind::Row});
    return {canvas,
            joystick,
            header,
            level,
            Kit::AddCounter(counters, "Money", "coin", 214),
            Kit::AddCounter(counters, "Gems", "gem", 152),
            Kit::AddCounter(counters, "Tokens", "token", 138),
            AddHidden(eventCounters, "Hearts", "heart"),
            AddHidden(eventCounters, "Tickets", "ticket"),
            AddHidden(eventCounters, "Ammunition", "battery"),
            settings,
            menus,
            offers};
}
