#include "people/Costumes.h"

#include <cmath>

#include "engine/Clock.h"
#include "people/Joints.h"
#include "people/Palette.h"

namespace {
using namespace People;
constexpr Color kGlow = 0x8CF5C8_rgb, kHippo = 0xB9A7E6_rgb, kHippoDark = 0x9583C8_rgb, kNote = 0x6FCF7C_rgb;
constexpr Finish kGlowing{0.4f, 0.5f}, kGolden{0.9f, 0.12f};

float Now() { return float(Clock::Get().GameSeconds()); }

// For a thing slung over the back, whose upper end looks over the right shoulder.
class OnBack : public Below {
public:
    OnBack(Model& m, float tilt, float depth = -0.33f) : Below(m, {0, 0.26f, depth}, -tilt, kZ) {}
};

void Syringe(Model& m, Color medicine) {
    OnBack back(m, 0.78f);
    m.Cylinder({0, 0.04f, 0}, 0.12f, 0.34f, medicine, 0.04f, kGlowing);
    m.Cylinder({0, 0.30f, 0}, 0.12f, 0.20f, kWhite, 0.03f, kShine);
    m.Cylinder({0, 0.41f, 0}, 0.19f, 0.05f, kSteel, 0.02f, kShine);
    m.Cylinder({0, 0.53f, 0}, 0.045f, 0.22f, kSteel, 0.02f, kShine);
    m.Cylinder({0, 0.65f, 0}, 0.15f, 0.06f, kCoral, 0.025f, kShine);
    m.Cylinder({0, -0.18f, 0}, 0.07f, 0.10f, kWhite, 0.03f);
    m.Cylinder({0, -0.36f, 0}, 0.022f, 0.30f, kSteel, 0.02f, kShine);
}

void Guitar(Model& m, Color color) {
    OnBack back(m, 0.72f, -0.34f);
    m.Ball({0, -0.20f, 0}, {0.50f, 0.42f, 0.14f}, color, 9, kShine);
    m.Ball({0, 0.04f, 0}, {0.38f, 0.32f, 0.14f}, color, 9, kShine);
    m.Box({0, 0.42f, -0.01f}, {0.08f, 0.62f, 0.07f}, kWood, 0.025f);
    m.Box({0, 0.78f, -0.01f}, {0.17f, 0.20f, 0.07f}, kInk, 0.04f);
    for (int side = 0; side < 2; side++)
        m.Ball({Side(side) * 0.11f, 0.78f, 0}, {0.07f, 0.13f, 0.06f}, kGold, 9, kShine);
    m.Ball({0, -0.08f, -0.06f}, {0.15f, 0.15f, 0.06f}, kInk);
}

void Brush(Model& m, Color paint) {
    OnBack back(m, 0.76f);
    m.Cylinder({0, -0.06f, 0}, 0.05f, 0.80f, kWood, 0.03f, {0.2f, 0, 1.3f});
    m.Cylinder({0, 0.42f, 0}, 0.10f, 0.18f, kGold, 0.03f, kShine);
    m.Ball({0, 0.60f, 0}, {0.24f, 0.30f, 0.22f}, kDark, 0.1f);
    m.Ball({0, 0.72f, 0}, {0.25f, 0.26f, 0.23f}, paint, 0.11f, {0.6f, 0.1f, 0.5f});
}

// A hobby horse, only that it is a hippo. However the stick leans, its head looks ahead.
void HippoStick(Model& m, float lean, Vector3 axis) {
    m.Cylinder({0, -0.02f, 0}, 0.035f, 1.06f, kWood, 0.02f);
    m.Cylinder({0, 0.46f, 0}, 0.075f, 0.06f, kCoral, 0.02f);
    Below head(m, {0, 0.66f, 0.02f}, -lean, axis);
    m.Ball({0, 0, 0}, {0.30f, 0.32f, 0.30f}, kHippo);
    m.Ball({0, -0.07f, 0.20f}, {0.36f, 0.24f, 0.28f}, kHippo, 0.12f);
    for (int side = 0; side < 2; side++) {
        float x = Side(side);
        m.Ball({x * 0.11f, 0.17f, -0.02f}, {0.10f, 0.11f, 0.07f}, kHippoDark);
        m.Ball({x * 0.09f, 0.08f, 0.13f}, {0.07f, 0.09f, 0.05f}, kEyes, 9, {1});
    }
}

void GhostGuns(Model& m) {
    m.Cylinder({0, 0.24f, -0.36f}, 0.16f, 0.38f, kGlow, 0.08f, kGlowing);
    for (float y : {0.08f, 0.42f}) m.Cylinder({0, y, -0.36f}, 0.175f, 0.06f, kInk, 0.025f);
    for (int side = 0; side < 2; side++) {
        Below gun(m, {0, 0.30f, -0.48f}, Side(side) * -0.72f, kZ);
        m.Cylinder({0, 0.16f, 0}, 0.06f, 0.66f, kViolet, 0.03f, kShine);
        m.Cylinder({0, 0.54f, 0}, 0.08f, 0.20f, kGold, 0.03f, {0.7f, 0, 1.9f});
        m.Cylinder({0, 0.64f, 0}, 0.11f, 0.04f, kGlow, 0.02f, {0.2f, 0.8f});
    }
}

void Parrot(Model& m) {
    Below shoulder(m, {-0.30f, 0.52f, -0.05f}, 0.1f * std::sin(Now() * 2.3f), kZ);
    m.Ball({0, 0.08f, 0}, {0.18f, 0.28f, 0.20f}, kRed);
    m.Ball({0, 0.26f, 0.02f}, {0.19f, 0.18f, 0.19f}, kRed);
    m.Ball({0, 0.25f, 0.12f}, {0.08f, 0.11f, 0.09f}, kYellow);
    m.Ball({0, -0.14f, -0.12f}, {0.10f, 0.34f, 0.07f}, kBlue);
    for (int side = 0; side < 2; side++) {
        m.Ball({Side(side) * 0.09f, 0.08f, -0.02f}, {0.06f, 0.22f, 0.16f}, kGreen);
        m.Ball({Side(side) * 0.08f, 0.29f, 0.06f}, {0.04f, 0.06f, 0.05f}, kEyes);
    }
}

// Spread beside the head. They beat with the steps.
void Wings(Model& m, float beat) {
    for (int side = 0; side < 2; side++) {
        float x = Side(side);
        Below wing(m, {x * 0.14f, 0.26f, -0.28f}, x * -0.45f * beat, kZ);
        Below open(m, {}, -0.3f, kX);
        for (int feather = 0; feather < 3; feather++) {
            Below quill(m, {}, x * (-0.62f - 0.46f * feather), kZ);
            m.Ball({0, 0.40f - 0.05f * feather, 0.01f * feather}, {0.24f, 0.72f - 0.14f * feather, 0.09f},
                   feather == 2 ? kGold : kWhite, 9, {0.3f, 0.2f});
        }
    }
}

void LongTail(Model& m, const FigureLook& look, float swing) {
    Below hips(m, {0, -0.04f, -0.20f}, 0.35f * swing, kY);
    m.Ball({0, 0, -0.08f}, {0.40f, 0.34f, 0.44f}, look.topColor);
    m.Ball({0, -0.10f, -0.32f}, {0.27f, 0.22f, 0.42f}, look.topColor);
    m.Ball({0, -0.16f, -0.55f}, {0.15f, 0.13f, 0.34f}, look.topColor);
    for (int i = 0; i < 2; i++)
        m.Ball({0, 0.16f - 0.14f * i, -0.16f - 0.22f * i}, {0.08f, 0.18f, 0.20f}, look.trim);
}

// In place of legs; it trails behind in a hurry.
void Vapour(Model& m, const FigureLook& look, float hurry) {
    float t = Now() * 3;
    const Vector3 curls[] = {{0, -0.05f, 0},
                             {0.05f, -0.16f, -0.06f},
                             {-0.05f, -0.24f, -0.16f},
                             {0.06f, -0.29f, -0.29f},
                             {-0.03f, -0.31f, -0.44f}};
    for (int i = 0; i < 5; i++) {
        float sway = 0.03f * i * std::sin(t - 0.9f * i), size = 0.48f - 0.08f * i;
        Vector3 trail{sway, 0.07f * i * hurry, -0.09f * i * hurry};
        m.Ball(curls[i] + trail, {size, size * 0.72f, size * (1 + 0.3f * hurry)}, look.legsColor, 9,
               {0.2f, 0.15f});
    }
}

void Scarf(Model& m, Color color, float wind) {
    m.Cylinder({0, 0.44f, 0}, 0.235f, 0.12f, color, 0.05f);
    for (int end = 0; end < 2; end++) {
        Below tail(m, {0.08f - 0.16f * end, 0.42f, -0.20f},
                   0.9f + 0.25f * wind + 0.12f * std::sin(Now() * 5 + 2 * end), kX);
        m.Box({0, -0.26f, 0}, {0.13f, 0.52f, 0.05f}, color, 0.024f, {0.1f, 0, 0.8f});
    }
}

void MoneyFan(Model& m, Vector3 hand) {
    for (int note = -1; note < 2; note++) {
        Below fan(m, hand + Vector3(0, 0.02f, 0.07f), -0.5f * note, kZ);
        m.Box({0, 0.15f, 0.008f * note}, {0.16f, 0.27f, 0.016f}, note % 2 ? kNote : Mix(kNote, kWhite, 0.35f),
              0.006f);
    }
}

void Trophy(Model& m, Vector3 hand) {
    Below cup(m, hand + Vector3(0, 0.03f, 0.08f));
    m.Cylinder({0, -0.04f, 0}, 0.09f, 0.06f, kInk, 0.02f);
    m.Cylinder({0, 0.05f, 0}, 0.035f, 0.14f, kGold, 0.02f, kGolden);
    m.Cylinder({0, 0.23f, 0}, 0.10f, 0.24f, kGold, 0.05f, {0.9f, 0.12f, 1.6f});
    for (int side = 0; side < 2; side++)
        m.Ball({Side(side) * 0.17f, 0.25f, 0}, {0.06f, 0.16f, 0.05f}, kGold, 9, kGolden);
}
}  // namespace

Model RiddenHippo() {
    constexpr float kLean = 1.08f;
    Model hippo;
    Below ridden(hippo, {0, 0.34f, 0.1f}, kLean, kX);
    HippoStick(hippo, kLean, kX);
    return hippo;
}

void DrawCostume(const FigureLook& look, const Skeleton& joints, Model& m) {
    float step = joints.posture.legs[0];
    if (look.legs == FigureLook::Legs::Vapour) Vapour(m, look, glm::min(5 * std::abs(step), 1.0f));
    if (!look.extras) return;

    if (look.Has(FigureLook::Wings)) Wings(m, std::abs(step));
    if (look.Has(FigureLook::Syringe)) Syringe(m, look.trim);
    if (look.Has(FigureLook::Guitar)) Guitar(m, look.trim);
    if (look.Has(FigureLook::Brush)) Brush(m, look.hatColor);
    if (look.Has(FigureLook::HippoStick)) {
        constexpr float kLean = 0.62f;
        OnBack back(m, kLean, -0.34f);
        HippoStick(m, -kLean, kZ);
    }
    if (look.Has(FigureLook::GhostGuns)) GhostGuns(m);
    if (look.Has(FigureLook::Parrot)) Parrot(m);
    if (look.Has(FigureLook::PuffTail)) m.Ball({0, -0.02f, -0.33f}, Vector3(0.27f), look.topColor);
    if (look.Has(FigureLook::LongTail)) LongTail(m, look, step);
    if (look.Has(FigureLook::Scarf)) Scarf(m, look.trim, std::abs(step));
    if (look.Has(FigureLook::MoneyFan)) MoneyFan(m, joints.hands[0]);
    if (look.Has(FigureLook::Trophy)) Trophy(m, joints.hands[1]);
}
