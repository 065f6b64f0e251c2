#include "content/furniture/CashMachine.h"

namespace {
// A coin that faces the camera, with a smaller one on it.
void Coin(Model& model, Vector3 center, float radius, Color rim, Color face) {
    Disc(model, center, radius, 0.1f, rim, kPolished);
    Disc(model, center - Vector3(0, 0, 0.05f), radius * 0.74f, 0.05f, face, kShiny);
}
}  // namespace

Model CashMachine(const Scheme& scheme) {
    Model place;
    place.Cylinder({0, 0.03f, 0}, 1.12f, 0.08f, scheme.accent, 0.03f, kShiny)
        .Cylinder({0, 0.045f, 0}, 1.02f, 0.08f, kCream, 0.03f)
        .Cylinder({0, 0.09f, 0}, kCashSpot, 0.03f, kMint, 0.01f)
        .Cylinder({0, 0.10f, 0}, kCashSpot - 0.1f, 0.03f, kWhite, 0.01f);

    Model machine;
    machine.Box({0, 0.85f, 0}, {1.3f, 1.7f, 0.56f}, scheme.accent, 0.1f, kShiny)
        .Box({0, 0.85f, -0.05f}, {1.12f, 1.52f, 0.52f}, kWhite, 0.08f)
        .Box({0, 0.08f, 0}, {1.4f, 0.16f, 0.66f}, kDark, 0.05f)
        .Box({0, 1.72f, 0}, {1.4f, 0.14f, 0.64f}, kMint, 0.06f, kShiny);
    Screen(machine, {0, 1.28f, -0.34f}, {0.84f, 0.5f});
    // Keys on a desk that leans towards the customer, and money in the slot below.
    Model keys;
    keys.Box({}, {0.96f, 0.08f, 0.34f}, scheme.accent, 0.04f);
    for (int key = 0; key < 6; key++)
        keys.Box({-0.24f + 0.24f * float(key % 3), 0.05f, 0.07f - 0.14f * float(key / 3)},
                 {0.17f, 0.05f, 0.09f}, key == 5 ? kMint : kWhite, 0.02f);
    machine.Add(keys, Placed({0, 0.86f, -0.42f}, {-24, 0, 0}));
    machine.Box({0, 0.48f, -0.31f}, {0.7f, 0.12f, 0.06f}, kDark, 0.03f)
        .Box({0, 0.46f, -0.42f}, {0.54f, 0.04f, 0.26f}, kMint, 0.01f)
        .Box({0, 0.485f, -0.43f}, {0.2f, 0.02f, 0.14f}, kWhite, 0.01f);

    // Two kinds of coins, seen from far away.
    Model sign;
    Coin(sign, {-0.3f, 0.05f, 0.06f}, 0.36f, kPink, kRose);
    Coin(sign, {0.26f, 0, -0.06f}, 0.42f, kGold, kYellow);
    machine.Add(sign, Placed({0, 2.16f, 0}, kSignLean));
    return place.Add(machine, Placed({0, 0.06f, 0.86f}));
}
