#include "content/furniture/ReceptionParts.h"

#include <algorithm>
#include <cmath>
#include <iterator>

namespace {

// Between the desk and the low wall behind it; receptionists stand before it.
constexpr float kWallTop = 0.84f, kWallDepth = 1.36f;
constexpr Color kGlowing = Color::Hex(0xFFF0B8);

struct Reception {
    Model& model;
    const Scheme& scheme;
    Emblem sign;
};

// On the gates at both ends.
void AddFlowers(const Reception& reception) {
    const Color blooms[] = {kCoral, kWhite, kYellow, reception.scheme.accent, kPink};
    for (float side : {-1.6f, 1.6f}) {
        reception.model.Box({side, 0.9f, 0.93f}, {0.3f, 0.2f, 0.86f}, kWood, 0.06f);
        for (int flower = 0; flower < 5; flower++) {
            Vector3 place{side + (flower % 2 ? 0.07f : -0.07f), 1.08f, 0.61f + 0.16f * float(flower)};
            reception.model
                .Ball(place - Vector3(0, 0.05f, 0), Vector3(0.28f), flower % 2 ? kLeaf : kLeafLight)
                .Ball(place + Vector3(0, 0.1f, -0.04f), {0.22f, 0.17f, 0.22f}, blooms[flower]);
        }
    }
}

constexpr float kLampAside = 1.86f, kLampDepth = -0.34f, kLampPost = 1.62f;

void AddLamps(const Reception& reception) {
    for (float side : {-kLampAside, kLampAside})
        reception.model.Cylinder({side, 0.05f, kLampDepth}, 0.17f, 0.1f, kGold, 0.04f, kShiny)
            .Cylinder({side, kLampPost / 2, kLampDepth}, 0.045f, kLampPost, kGold, 0.02f, kShiny)
            .Ball({side, kLampPost + 0.12f, kLampDepth}, Vector3(0.42f), kGlowing, 9, kNeon);
}

void AddCarpet(const Reception& reception) {
    constexpr float kMiddle = -0.86f;
    reception.model.Box({0, 0.012f, kMiddle}, {4.1f, 0.024f, 0.8f}, kGold, 0.005f, {0})
        .Box({0, 0.018f, kMiddle}, {3.9f, 0.026f, 0.64f}, reception.scheme.accent, 0.005f, {0})
        .Box({0, 0.022f, kMiddle}, {3.6f, 0.028f, 0.36f}, reception.scheme.Soft(), 0.005f, {0});
}

void AddSign(const Reception& reception) {
    Model board;
    board.Box({0, 0, 0.02f}, {1.72f, 0.78f, 0.1f}, kGold, 0.14f, kShiny)
        .Box({0, 0, -0.03f}, {1.56f, 0.62f, 0.08f}, kWhite, 0.1f)
        .Add(reception.sign(reception.scheme), glm::scale(Placed({0, 0, -0.12f}), Vector3(0.72f)));
    for (float side : {-0.56f, 0.56f})
        board.Ball({side, 0, -0.1f}, {0.16f, 0.16f, 0.08f}, kGlowing, 9, kNeon);
    reception.model.Add(board, Tilted({0, kWallTop + 0.42f, kWallDepth}));
}

void AddScreens(const Reception& reception) {
    for (float side : {-1.42f, 1.42f}) {
        Model screen;
        screen.Box({}, {0.98f, 0.66f, 0.08f}, kDark, 0.06f)
            .Box({0, 0, -0.035f}, {0.86f, 0.54f, 0.04f}, kScreen, 0.03f, kLit);
        Pulse(screen, {0, 0, -0.07f}, 0.7f, kWhite);
        reception.model.Add(screen, Tilted({side, kWallTop + 0.36f, kWallDepth}));
    }
}

// A nobler counter: gold along its edges, and columns at its corners.
void AddGold(const Reception& reception) {
    for (float z : {-0.51f, 0.51f})
        reception.model.Box({0, 0.95f, z}, {3.5f, 0.13f, 0.08f}, kGold, 0.03f, kPolished);
    for (float side : {-1.7f, 1.7f}) {
        reception.model.Box({side, 0.95f, 0}, {0.08f, 0.13f, 1.1f}, kGold, 0.03f, kPolished)
            .Cylinder({side * 0.97f, 0.46f, -0.42f}, 0.15f, 0.9f, kMarble, 0.04f, kShiny);
        for (float y : {0.08f, 0.86f})
            reception.model.Cylinder({side * 0.97f, y, -0.42f}, 0.2f, 0.13f, kGold, 0.04f, kPolished);
    }
    reception.model.Box({0, 0.07f, -0.44f}, {3.1f, 0.13f, 0.1f}, kGold, 0.04f, kPolished);
}

// Between the lamps.
void AddLights(const Reception& reception) {
    constexpr Color kBulbs[] = {kCoral, kYellow, kMint, kLilac, kBlue};
    constexpr int kCount = 11;
    auto at = [](float bulb) {
        float share = bulb / kCount;
        return Vector3((share * 2 - 1) * kLampAside, kLampPost - 1.1f * share * (1 - share), kLampDepth);
    };
    for (int bulb = 0; bulb < kCount; bulb++) {
        Bar(reception.model, at(float(bulb)), at(float(bulb + 1)), 0.03f, kWhite);
        reception.model.Ball(at(float(bulb) + 0.5f) - Vector3(0, 0.08f, 0), {0.14f, 0.17f, 0.14f},
                             kBulbs[bulb % 5], 9, kLit);
    }
}

// Over sign and screens, so that it hides neither.
void AddAwning(const Reception& reception) {
    constexpr int kStripes = 9;
    Model awning;
    for (int stripe = 0; stripe < kStripes; stripe++) {
        Vector3 place{(float(stripe) - (kStripes - 1) / 2.0f) * 0.44f, 0, 0};
        Color color = stripe % 2 ? kWhite : reception.scheme.accent;
        awning.Box(place, {0.45f, 0.06f, 0.5f}, color, 0.025f)
            .Ball(place - Vector3(0, 0.05f, 0.25f), {0.43f, 0.18f, 0.08f}, color, 0.04f);
    }
    reception.model.Add(awning, Placed({0, kWallTop + 0.98f, kWallDepth + 0.26f}, {-24, 0, 0}));
}

void AddBalloons(const Reception& reception) {
    const Color colors[] = {kCoral, kYellow, reception.scheme.accent};
    for (float side : {-2.1f, 2.1f})
        for (int balloon = 0; balloon < 3; balloon++) {
            Vector3 place{side + (float(balloon) - 1) * 0.3f, 2.02f + (balloon == 1 ? 0.3f : 0), kWallDepth};
            Bar(reception.model, {side, kWallTop, kWallDepth}, place, 0.02f, kWhite);
            reception.model.Ball(place, {0.4f, 0.48f, 0.4f}, colors[balloon], 9, kShiny);
        }
}

// The last word: this house is the best.
void AddCrown(const Reception& reception) {
    Model crown;
    crown.Cylinder({0, 0.08f, 0}, 0.42f, 0.2f, kGold, 0.05f, kPolished);
    for (int point = 0; point < 7; point++) {
        float angle = glm::two_pi<float>() * float(point) / 7;
        Vector3 out(std::sin(angle) * 0.38f, 0, std::cos(angle) * 0.38f);
        crown.Cylinder(out + Vector3(0, 0.3f, 0), 0.1f, 0.32f, kGold, 0.03f, {0.8f, 0, 0.3f})
            .Ball(out + Vector3(0, 0.5f, 0), Vector3(0.14f), point % 2 ? kCoral : kScreen, 9, kPolished);
    }
    reception.model.Add(crown, Placed({0, kWallTop + 1.18f, kWallDepth + 0.3f}));
}

constexpr void (*kParts[])(const Reception&) = {AddSign, AddLamps,  AddFlowers, AddCarpet,   AddScreens,
                                                AddGold, AddLights, AddAwning,  AddBalloons, AddCrown};

}  // namespace

Model ReceptionParts(int level, const Scheme& scheme, Emblem sign) {
    Model parts;
    for (int part = 0; part < std::min(level, int(std::size(kParts))); part++)
        kParts[part]({parts, scheme, sign});
    return parts;
}
