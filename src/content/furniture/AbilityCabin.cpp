#include "content/furniture/AbilityCabin.h"

#include <cmath>

#include "content/furniture/RedCarpet.h"

Model AbilityCabin() {
    Model cabin;
    cabin.Cylinder({0, 0.03f, 0}, 1.12f, 0.08f, kGold, 0.03f, kShiny)
        .Cylinder({0, 0.045f, 0}, 1.02f, 0.08f, kCream, 0.03f)
        .Cylinder({0, 0.09f, 0}, kAbilitySpot, 0.03f, kBlue, 0.01f)
        .Cylinder({0, 0.10f, 0}, kAbilitySpot - 0.1f, 0.03f, kWhite, 0.01f);
    // Books of all colours stand around it, lower towards the front.
    constexpr int kBooks = 19;
    constexpr Color kCovers[] = {kBlue, kCoral, kMint, kYellow, kLilac};
    for (int book = 0; book < kBooks; book++) {
        float angle = 60 + 240 * float(book) / (kBooks - 1),
              back = 0.5f - 0.5f * std::cos(glm::radians(angle));
        float height = 0.4f + 0.85f * back + (book % 3) * 0.06f;
        Model cover;
        cover.Box({0, height / 2, 0}, {0.25f, height, 0.20f}, kCovers[book % 5], 0.04f)
            .Box({0, height * 0.78f, -0.09f}, {0.26f, 0.05f, 0.05f}, kWhite, 0.01f);
        cabin.Add(cover, Placed({-0.92f * std::sin(glm::radians(angle)), 0.07f,
                                 -0.92f * std::cos(glm::radians(angle))},
                                {0, angle, 0}));
    }
    // The post that carries the cap.
    return cabin.Box({0, 1.1f, 0.96f}, {0.16f, 2.1f, 0.12f}, kGold, 0.05f, kPolished);
}

Model AbilityHat() {
    Model hat;
    hat.Cylinder({0, 0.12f, 0}, 0.52f, 0.3f, kNavy, 0.1f)
        .Cylinder({0, 0.02f, 0}, 0.55f, 0.09f, kGold, 0.03f, kShiny);
    hat.Add(Model().Box({}, {1.45f, 0.09f, 1.45f}, kNavy, 0.04f), Placed({0, 0.32f, 0}, {0, 45, 0}));
    hat.Add(Model().Box({}, {1.2f, 0.04f, 1.2f}, Mix(kNavy, kBlue, 0.5f), 0.02f),
            Placed({0, 0.37f, 0}, {0, 45, 0}));
    hat.Ball({0, 0.42f, 0}, {0.18f, 0.1f, 0.18f}, kGold, 9, kPolished);
    // The tassel hangs over the front.
    Bar(hat, {0, 0.42f, 0}, {0.42f, 0.41f, -0.52f}, 0.05f, kYellow);
    Bar(hat, {0.42f, 0.41f, -0.52f}, {0.44f, 0.1f, -0.56f}, 0.05f, kYellow);
    return hat.Cylinder({0.44f, 0.0f, -0.56f}, 0.07f, 0.22f, kGold, 0.03f);
}

Model TokenCard() {
    Model card;
    card.Box({}, {0.62f, 0.42f, 0.07f}, kRose, 0.05f, kShiny);
    card.Box({0, 0, -0.02f}, {0.52f, 0.32f, 0.07f}, kPink, 0.04f);
    return card.Add(GoldStar(0.26f, 0.05f), Placed({0, 0, -0.06f}));
}
