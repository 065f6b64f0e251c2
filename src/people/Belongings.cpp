#include "people/Belongings.h"

#include "people/Joints.h"
#include "people/Palette.h"

using namespace People;

static void DrawTeddy(Model& m) {
    m.Ball({0, -0.10f, 0}, {0.17f, 0.19f, 0.15f}, kWood).Ball({0, 0.03f, 0.01f}, Vector3(0.16f), kWood);
    m.Ball({0, 0.01f, 0.08f}, {0.08f, 0.07f, 0.05f}, kCream);
    for (int side = 0; side < 2; side++) {
        m.Ball({Side(side) * 0.065f, 0.10f, 0}, Vector3(0.07f), kWood);
        m.Ball({Side(side) * 0.07f, -0.20f, 0.04f}, Vector3(0.08f), kWood);
    }
}

static void DrawFlowers(Model& m) {
    m.Cylinder({0, 0, 0}, 0.05f, 0.22f, kCream, 0.02f, {0.05f, 0, 1.5f});
    constexpr Color kBlossoms[] = {kCoral, kYellow, kMagenta};
    for (int i = 0; i < 3; i++) {
        float angle = glm::two_pi<float>() * float(i) / 3;
        m.Ball({0.06f * std::sin(angle), 0.16f, 0.06f * std::cos(angle)}, Vector3(0.11f), kBlossoms[i]);
    }
}

void DrawBelonging(const FigureLook& look, Model& m) {
    using enum FigureLook::Thing;
    switch (look.thing) {
        case None:
            break;
        case Magazine:
            m.Box({0, -0.07f, 0.02f}, {0.05f, 0.27f, 0.20f}, kCoral, 0.015f);
            m.Box({0.005f, -0.05f, 0.02f}, {0.055f, 0.10f, 0.13f}, kWhite, 0.01f);
            break;
        case Phone:
            m.Box({0, 0.03f, 0.05f}, {0.05f, 0.17f, 0.10f}, kInk, 0.018f);
            m.Box({-0.012f, 0.04f, 0.05f}, {0.04f, 0.13f, 0.075f}, 0x9FE3FF_rgb, 0.01f, {0.4f, 0.5f});
            break;
        case ShoppingBag:
            m.Box({0, -0.20f, 0}, {0.13f, 0.22f, 0.22f}, kPink, 0.02f);
            m.Box({0, -0.19f, 0}, {0.14f, 0.07f, 0.225f}, kWhite, 0.015f);
            m.Cylinder({0, -0.06f, 0}, 0.012f, 0.10f, kCream, 0);
            break;
        case Flowers:
            DrawFlowers(m);
            break;
        case Teddy:
            DrawTeddy(m);
            break;
        case Mirror: {
            // Glass on both sides: those who look down on them see that it is a mirror.
            constexpr float kTilt = 1.15f;
            m.Cylinder({0, 0.02f, 0}, 0.03f, 0.2f, kGold, 0.01f);
            Below glass(m, {0, 0.22f, 0}, kTilt, kX);
            m.Cylinder({0, 0, 0}, 0.18f, 0.04f, kGold, 0.015f, {0.6f});
            m.Cylinder({0, 0, 0}, 0.14f, 0.07f, 0xCFEFFF_rgb, 0.01f, {1, 0.3f});
            break;
        }
    }
}
