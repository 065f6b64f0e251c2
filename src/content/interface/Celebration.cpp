#include "content/interface/Celebration.h"

#include <cmath>

#include "engine/Clock.h"
#include "engine/Random.h"
#include "engine/interface/ModelPicture.h"

namespace {

// Where a snip is follows from its number and the time, so none is kept or moved.
class Confetti final : public Widget {
public:
    explicit Confetti(int pieces) : pieces(pieces) {}

    void OnShown() override { since = Clock::Get().RealSeconds(); }
    void Draw(Painter& painter, Vector2 size) override {
        float seconds = float(Clock::Get().RealSeconds() - since);
        for (int i = 0; i < pieces; i++) DrawPiece(painter, size, i, seconds);
    }

private:
    static void DrawPiece(Painter& painter, Vector2 size, int number, float seconds) {
        constexpr uint32_t kColors[] = {0xFFC83D, 0xFF6F91, 0x5AC8FF, 0x7BE07B, 0xB18CFF, 0xFF9A4D};
        constexpr float kBurst = 0.5f;  // seconds in which the first ones cover the picture
        RandomSource chance(uint64_t(number) * 977 + 13);
        float fall = chance.Range(0.13f, 0.26f), sway = chance.Range(10.0f, 34.0f),
              phase = chance.Range(0.0f, 6.28f);
        float x = chance.Range(-0.5f, 0.5f), start = chance.Range(0.0f, 1.0f),
              spin = chance.Range(2.0f, 6.0f);
        Vector2 snip{chance.Range(9.0f, 15.0f), chance.Range(14.0f, 22.0f)};

        float age = std::fmod(start + seconds * fall, 1.0f);
        float alpha = std::min({1.0f, seconds / kBurst, (1 - age) * 6});
        Vector2 place{x * size.x + std::sin(seconds * 1.7f + phase) * sway, (age * 1.1f - 0.55f) * size.y};
        float flutter = std::cos(seconds * spin + phase);  // seen from the edge it is thin
        Color color = Color::Hex(kColors[number % std::size(kColors)], alpha);
        Color shade = Mix(color, Color::Hex(0x1B2A55, alpha), flutter < 0 ? 0.22f : 0);
        painter.Box(place, {snip.x, std::max(2.5f, snip.y * std::abs(flutter))}, 2.5f, shade,
                    phase + seconds * 0.8f);
    }

    int pieces;
    double since = 0;
};

// Hides itself once it is over.
class Effect : public Widget {
public:
    explicit Effect(float reach, double seconds) : reach(reach), seconds(seconds) {}

    void OnShown() override {
        since = Clock::Get().RealSeconds();
        CancelCalls();
        CallLaterReal(seconds, [this] { Object().Hide(); });
    }

protected:
    float Age() const { return std::min(float((Clock::Get().RealSeconds() - since) / seconds), 1.0f); }

    const float reach;

private:
    const double seconds;
    double since = 0;
};

class Burst final : public Effect {
public:
    explicit Burst(float reach) : Effect(reach, 0.9) {}

    void Draw(Painter& painter, Vector2) override {
        constexpr int kStars = 12;
        constexpr uint32_t kColors[] = {0xFFC93C, 0xFFFFFF, 0xFF9DB0};
        float age = Age();
        for (int i = 0; i < kStars; i++) {
            float angle = glm::two_pi<float>() * float(i) / kStars, way = (i % 2 ? 1 : 0.72f) * reach;
            Vector2 place = Vector2(std::cos(angle), std::sin(angle)) * (way * (1 - (1 - age) * (1 - age)));
            painter.Star(place, 26 * (1 - age) + 8,
                         Color::Hex(kColors[i % std::size(kColors)], 1 - age * age), age * 3 + angle);
        }
    }
};

class Smoke final : public Effect {
public:
    explicit Smoke(float reach) : Effect(reach, 0.55) {}

    void Draw(Painter& painter, Vector2) override {
        constexpr int kClouds = 9;
        constexpr float kUpright = 1.5f;  // as people are
        float age = Age();
        for (int i = 0; i < kClouds; i++) {
            float angle = glm::two_pi<float>() * float(i) / kClouds, way = (i % 2 ? 1 : 0.6f) * reach;
            Vector2 place =
                Vector2(std::cos(angle), std::sin(angle) * kUpright) * (way * (0.5f + age * 0.5f));
            float size = reach * (i % 3 ? 0.95f : 1.2f) * (1 - age * 0.6f);
            painter.Box(place, Vector2(size), size / 2, Color(1, 1, 1, 0.9f * (1 - age)));
        }
    }
};

template <class Kind>
SceneObject& AddEffect(SceneObject& parent, const char* name, float reach, Vector2 place) {
    SceneObject& object = MakeRect(name, &parent, {8, 8}, place);
    object.Add<Kind>(reach);
    object.Hide();
    return object;
}
}  // namespace

SceneObject& AddBurst(SceneObject& parent, const char* name, float reach, Vector2 place) {
    return AddEffect<Burst>(parent, name, reach, place);
}
SceneObject& AddSmoke(SceneObject& parent, const char* name, float reach, Vector2 place) {
    return AddEffect<Smoke>(parent, name, reach, place);
}

SceneObject& AddConfetti(SceneObject& parent, const char* name, int pieces) {
    SceneObject& object = MakeRect(name, &parent, {0, 0});
    object.Get<UiRect>()->Fill({-60, -60});
    object.Add<Confetti>(pieces);
    return object;
}

Image& AddStageLight(SceneObject& parent, Color middle, Color edge) {
    Image& light = MakeRect("Light", &parent, {0, 0}).Add<Image>();
    light.Rect().Fill({-400, -400});  // beyond the safe area, to every edge
    light.paint = Paint(middle, edge);
    light.catchesTouch = true;
    return light;
}

Image& AddTitleRibbon(SceneObject& parent, Vector2 size, Vector2 place) {
    Image& ribbon = MakeRect("Title", &parent, size, place).Add<Image>();
    ribbon.paint = Paint(0x7CCBFF, 0x3D97F3, 4, 0xFFFFFF), ribbon.radius = 28;
    ribbon.lip = 6, ribbon.lipColor = Color::Hex(0x2A7FD8);
    return ribbon;
}

FramedPicture AddFramedPicture(SceneObject& parent, const char* name, Vector2 size, Vector2 place,
                               float border) {
    Image& frame = MakeRect(name, &parent, size, place).Add<Image>();
    frame.paint = Paint(0xFFFFFF, 0xEAF2FF), frame.radius = 24, frame.shadow = 18;
    SceneObject& inner = MakeRect("Photo", &frame.Object(), {0, 0});
    inner.Get<UiRect>()->Fill({border, border});
    auto& picture = inner.Add<ModelPicture>();
    picture.radius = 24 - border * 0.6f;
    return {frame, picture};
}
