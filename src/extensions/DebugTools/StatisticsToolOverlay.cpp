/*
 * Shows the frame rate and counts of the scene's contents in a window that a two-finger sweep
 * toggles. Showing the overlay creates a new counter and starts CountScene; OnFrame then feeds the
 * counter and Draw paints its history, so both need OnShown to have run. CountScene rewrites the
 * details text at its own, slower pace. The activator sits on the canvas, outside the window, and
 * shares the overlay's config. AddStatisticsOverlay wires all of this together.
 */
#include "extensions/DebugTools/StatisticsToolOverlay.h"

#include <fmt/format.h>

#include <array>
#include <cmath>
#include <set>

#include "engine/Animator.h"
#include "engine/AssetFile.h"
#include "engine/Clipboard.h"
#include "engine/Clock.h"
#include "engine/Input.h"
#include "engine/Physics.h"
#include "engine/World.h"
#include "engine/drawing/ModelView.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Kit.h"
#include "engine/interface/Screen.h"
#include "people/Figure.h"

namespace Quillon::Extensions::DebugTools {

// Loaded at the first call and kept until the program ends, which keeps the counter's reference to
// it valid.
const StatisticsToolConfig& StatisticsToolOverlay::Config() {
    static const auto config = LoadConfig<StatisticsToolConfig>();
    return config;
}

// ---- Frames a second

static std::string HexOf(const Color& color) {
    // Expects shares from 0 to 1: 0.5 becomes 128 and prints as 80. The format pads to two digits
    // but doesn't cut larger values.
    auto part = [](float share) { return int(std::lround(share * 255)); };
    return fmt::format("#{:02X}{:02X}{:02X}", part(color.r), part(color.g), part(color.b));
}

void StatisticsToolOverlay::OnShown() {
    counter.emplace(Config());
    Run(CountScene());
}

void StatisticsToolOverlay::OnFrame() {
    // The text is rebuilt only when there is a new measurement, not in every frame.
    if (!counter->AddFrame(Clock::Get().RealFrameSeconds())) return;
    const StatisticsToolConfig& config = Config();
    numbers->SetText(fmt::format("curr {}   avg {}   <color={}>min {}</color>   <color={}>max {}</color>",
                                 counter->currentFPS, counter->averageFPS, HexOf(config.criticalColor),
                                 counter->minimumFPS, HexOf(config.targetColor), counter->maximumFPS));
}

void StatisticsToolOverlay::Draw(Painter& painter, Vector2 size) {
    constexpr float kGraph = 110, kMargin = 14;  // below, the texts have the rest
    const StatisticsToolConfig& config = Config();
    // The origin is the middle of the window and y grows downwards. For a size of 560 by 330 the
    // graph's foot lies at -41 and its width is 532.
    float bottom = -size.y / 2 + kMargin + kGraph, width = size.x - 2 * kMargin;
    float step = width / float(StatisticsToolConfig::MaxResolution), right = width / 2;
    auto bars = counter->Bars();
    for (size_t i = 0; i < bars.size(); i++) {
        // Counts back from the right edge, so the newest bar stays there and a short history
        // leaves the left side empty. The last bar has its centre half a step from the edge, the
        // one before it one and a half.
        float height = bars[i].height * kGraph, x = right - step * (float(bars.size() - i) - 0.5f);
        painter.Box({x, bottom - height / 2}, {step - 1, height}, 1, config.ColorOf(bars[i].fps));
    }
    for (int threshold : {config.targetThreshold, config.lowThreshold, config.criticalThreshold}) {
        // ColorOf compares strictly, so 55 itself would get the colour of the range below; 56
        // gives the line the colour of the range that starts there.
        Color color = config.ColorOf(threshold + 1);
        float y = bottom - counter->HeightOf(threshold) * kGraph;
        painter.Box({0, y}, {width, 2}, 0, color);
        painter.Text({-width / 2, y + 9}, std::to_string(threshold),
                     {.size = 15, .color = color, .align = 0});
    }
}

// ---- What is in the scene

namespace {
template <class T>
int CountShown() {
    return int(World::Get().FindAll<T>().size());
}

// Tests the rectangle around the projected corners of the box, so touching the picture in part is
// enough. Corners that aren't seen are left out.
bool IsInPicture(const Bounds& room) {
    // Reversed limits, so the first corner that is seen sets both. If none is seen, high stays at
    // -1e9 and the result is false.
    Vector2 low(1e9f), high(-1e9f);
    for (int corner = 0; corner < 8; corner++) {
        // Each bit of the number picks one side: corner 5, binary 101, takes low x, high y and low
        // z.
        Vector3 place{corner & 1 ? room.low.x : room.high.x, corner & 2 ? room.low.y : room.high.y,
                      corner & 4 ? room.low.z : room.high.z};
        ScreenPoint point = ToScreen(Canvas::camera, place);
        if (point.IsSeen()) low = glm::min(low, point.place), high = glm::max(high, point.place);
    }
    Vector2 screen = Screen::Size();
    return high.x > 0 && high.y > 0 && low.x < screen.x && low.y < screen.y;
}

// Views whose Shown() is null are dropped here, and CountMaterials relies on that when it reads
// their parts.
std::vector<const ModelView*> VisibleModels() {
    std::vector<const ModelView*> models;
    for (const ModelView* view : World::Get().FindAll<ModelView>())
        if (view->Shown() && IsInPicture(view->Extent())) models.push_back(view);
    return models;
}

int VisibleFigures() {
    // Figures are tested with a fixed box instead of a measured extent; its upper corner lies 1.8
    // above the feet.
    static constexpr Vector3 kBody{0.4f, 1.8f, 0.4f};
    std::vector<Figure*> figures = World::Get().FindAll<Figure>();
    return int(std::ranges::count_if(figures, [](const Figure* figure) {
        Vector3 feet = figure->Object().Position();
        return IsInPicture({feet - Flat(kBody), feet + kBody});
    }));
}

// Each colour with each finish counts as one.
int CountMaterials(const std::vector<const ModelView*>& models) {
    // The values are compared exactly: one red with gloss 0.2 and again with 0.8 makes two
    // entries, while equal parts of different models fall together.
    std::set<std::array<float, 6>> materials;
    for (const ModelView* view : models)
        for (const Part& part : view->Shown()->parts)
            materials.insert({part.color.r, part.color.g, part.color.b, part.color.a, part.finish.gloss,
                              part.finish.glow});
    return int(materials.size());
}

// Every call searches the world again, so the lines for renderers and materials each gather the
// visible models for themselves.
int AmountOf(StatisticsToolDetailType type) {
    switch (type) {
        using enum StatisticsToolDetailType;
        case FixedFPS:
            // The rate of the physics steps, not of the drawn frames: a step of 0.02 seconds gives
            // 50.
            return RoundToEven(float(1 / Clock::Get().PhysicsStepSeconds()));
        case VisibleRendererAmount:
            return int(VisibleModels().size());
        case VisibleSkinnedRendererAmount:
            return VisibleFigures();
        case UniqueMaterialAmount:
            return CountMaterials(VisibleModels());
        case RigidbodyAmount:
            return CountShown<Collider>();
        case AnimatorAmount:
            return CountShown<Animator>();
    }
    return 0;
}
}  // namespace

Routine StatisticsToolOverlay::CountScene() {
    // Read when the routine first runs and shared by later runs, so showing the window again
    // doesn't read the file again.
    static const auto lines = StatisticsToolConfig::Details();
    for (;;) {
        std::string text;
        for (const StatisticsToolStatData& line : lines)
            if (line.isActive)
                text += fmt::format("{}{} {}", text.empty() ? "" : "\n", line.humanText, AmountOf(line.type));
        details->SetText(text);
        // Searching the world costs time, so a configured 0.2 seconds still waits a whole second.
        co_await RealSeconds(std::max(1.0f, Config().timeBetweenUpdatesForStats));
    }
}

// Needs a counter, so the overlay must have been shown once. The details are copied as last
// displayed and can be older than the rates.
void StatisticsToolOverlay::CopyValues() const {
    Clipboard::SetText(
        fmt::format("Statistics of: Hospital\n\nMinimum FPS: {}\nMaximum FPS: {}\nAverage FPS: {}\n{}\n",
                    counter->minimumFPS, counter->maximumFPS, counter->averageFPS, details->text));
}

// ---- Two fingers

void StatisticsToolCanvasActivator::OnFrame() {
    const StatisticsToolConfig& config = StatisticsToolOverlay::Config();
    const auto& touches = Input::Touches();
    // A frame with one or three touches drops the sweep, and a new one needs the second finger to
    // begin again.
    if (!config.isActive || touches.size() != 2) return void(isSweeping = false);
    // Only the second finger is measured; the first just has to stay in the list.
    const Touch& second = touches[1];
    double now = Clock::Get().RealSeconds();
    if (second.phase == TouchPhase::Began) {
        isSweeping = true, startX = second.position.x, startSeconds = now;
    } else if (isSweeping && second.phase == TouchPhase::Ended) {
        isSweeping = false;
        float distance = std::abs(second.position.x - startX) / Screen::Size().x;
        // Speed is checked without a division, so a sweep of no duration is no special case. With
        // the limits 0.3 and 1, a distance of 0.4 passes in 0.3 seconds but fails in 0.5.
        if (distance >= config.minDistanceToActivateInScreenSpace &&
            distance >= config.minSpeedToActivateInScreenSpace * float(now - startSeconds))
            panel->Object().IsShown() ? panel->Close() : panel->Open();
    }
}

WindowActivator& AddStatisticsOverlay(SceneObject& canvas) {
    constexpr Vector2 kSize{560, 330};
    Image& back = MakeRect("Stats window", &canvas, kSize, {0, -kSize.y / 2 - 190}, {0.5f, 1}).Add<Image>();
    back.paint = Color::Hex(0xFFFFFF, 0.86f), back.radius = 22, back.catchesTouch = true;
    SceneObject& object = back.Object();
    object.Hide();
    auto& window = object.Add<WindowActivator>();
    auto& overlay = object.Add<StatisticsToolOverlay>();
    // Both labels must be set before the window first opens, because CountScene and OnFrame write
    // to them.
    overlay.numbers = Kit::AddText(object, "Numbers", "", 24, Kit::kText, {kSize.x - 30, 34}, {0, 20});
    overlay.details = Kit::AddText(object, "Details", "", 20, Kit::kText, {300, 150}, {170, 82}, {0, 0});
    overlay.details->wraps = true, overlay.details->style.align = 0;
    auto addButton = [&object](const char* text, Kit::Tone tone, float y) -> Button& {
        return Kit::AddButton(object, text, text, tone, "", {170, 66}, {-98, y}, {1, 0}).button;
    };
    // The handlers capture the components themselves, not locals of this function, so they still
    // work after it returns.
    addButton("Copy stats", Kit::Tone::Green, 124).onClick.Add(window, [&overlay] { overlay.CopyValues(); });
    addButton("Hide stats", Kit::Tone::Red, 48).onClick.Add(window, [&window] { window.Close(); });
    // On the canvas, since the window starts hidden and has to be opened from outside.
    canvas.Add<StatisticsToolCanvasActivator>().panel = window;
    return window;
}

}  // namespace Quillon::Extensions::DebugTools
