#include "people/StorkFigure.h"

#include <cmath>

#include "engine/Animator.h"
#include "engine/Clock.h"
#include "people/Joints.h"
#include "people/Palette.h"

namespace {
using namespace People;

void DrawWing(Model& m, int side, float seconds) {
    Below shoulder(m, {Side(side) * 0.13f, 0.08f, 0}, Side(side) * 0.7f * std::sin(seconds * 9), kZ);
    m.Ball({Side(side) * 0.27f, 0, 0}, {0.60f, 0.07f, 0.34f}, kWhite);
    m.Ball({Side(side) * 0.50f, 0, -0.03f}, {0.28f, 0.06f, 0.26f}, kInk);
}

void DrawStork(Model& m, float seconds, float landing) {
    m.Ball({0, 0, 0}, {0.36f, 0.34f, 0.62f}, kWhite);
    m.Ball({0, 0.02f, -0.32f}, {0.20f, 0.10f, 0.26f}, kInk);
    m.Ball({0, 0.18f, 0.30f}, {0.13f, 0.40f, 0.14f}, kWhite);
    m.Ball({0, 0.38f, 0.36f}, {0.26f, 0.25f, 0.27f}, kWhite);
    for (int side = 0; side < 2; side++) {
        m.Ball({Side(side) * 0.08f, 0.41f, 0.465f}, {0.05f, 0.07f, 0.04f}, kEyes, 9, {1});
        {
            // Trailing behind in flight, let down to land.
            Below hip(m, {Side(side) * 0.07f, -0.10f, -0.16f}, -1.45f * landing, kX);
            m.Ball({0, 0, -0.22f}, {0.04f, 0.04f, 0.46f}, kOrange);
            m.Ball({0, 0, -0.45f}, {0.10f, 0.10f, 0.05f}, kOrange);
        }
        DrawWing(m, side, seconds);
    }
    m.Ball({0, 0.35f, 0.62f}, {0.08f, 0.08f, 0.42f}, kOrange);
}
}  // namespace

void StorkFigure::Draw(SceneRenderer& renderer) {
    Matrix4 place = Object().WorldMatrix();
    if (!renderer.Sees(Transformed({{-1, -0.5f, -1}, {1, 1, 1}}, place))) return;
    float seconds = float(Clock::Get().GameSeconds());
    const Animator* animator = Object().Get<Animator>();
    bool lands = animator && animator->Clip() == "Land";
    float landing = lands ? std::sin(glm::min(animator->ClipShare(), 1.0f) * glm::pi<float>()) : 0;
    static Model parts;  // one for all storks
    parts.parts.clear();
    parts.at = Moved(place, {0, 0.06f * std::sin(seconds * 5), 0});
    DrawStork(parts, seconds, landing);
    renderer.Add(parts, Matrix4(1));
}
