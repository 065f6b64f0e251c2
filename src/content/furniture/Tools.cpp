#include "content/furniture/Tools.h"

Model Drip(const Scheme& scheme) {
    Model drip;
    drip.Cylinder({0, 0.05f, 0}, 0.2f, 0.08f, scheme.trim)
        .Cylinder({0, 0.8f, 0}, 0.025f, 1.5f, scheme.trim, 0.02f);
    drip.Box({0, 1.55f, 0}, {0.34f, 0.04f, 0.04f}, scheme.trim, 0.02f);
    drip.Box({0.14f, 1.36f, 0}, {0.18f, 0.3f, 0.1f}, Color::Hex(0x9EE3FF), 0.04f, kPolished);
    return drip.Box({-0.14f, 1.39f, 0}, {0.15f, 0.24f, 0.09f}, kCoral, 0.04f, kPolished);
}

Model InstrumentTrolley(const Scheme& scheme) {
    Model trolley;
    Legs(trolley, {0.64f, 0.46f}, 0.72f, 0.07f, scheme.trim);
    for (float y : {0.26f, 0.72f})
        trolley.Box({0, y, 0}, {0.66f, 0.06f, 0.48f}, y < 0.5f ? scheme.accent : scheme.trim, 0.03f, kShiny);
    trolley.Box({0, 0.765f, 0}, {0.56f, 0.03f, 0.38f}, kTeal, 0.015f);
    for (int tool = 0; tool < 4; tool++)
        trolley.Box({-0.19f + tool * 0.12f, 0.8f, 0}, {0.04f, 0.03f, 0.26f}, kWhite, 0.015f, kPolished);
    return trolley.Cylinder({-0.14f, 0.37f, 0}, 0.09f, 0.18f, kGlass, 0.03f)
        .Cylinder({0.12f, 0.37f, 0}, 0.09f, 0.18f, kYellow, 0.03f);
}

Model ExamLamp(const Scheme& scheme) {
    Model lamp;
    lamp.Cylinder({0, 0.05f, 0}, 0.24f, 0.1f, scheme.accent)
        .Cylinder({0, 0.7f, 0}, 0.035f, 1.3f, scheme.trim, 0.02f);
    Bar(lamp, {0, 1.32f, 0}, {0.24f, 1.56f, -0.12f}, 0.06f, scheme.trim);
    Model shade;
    shade.Cylinder({}, 0.2f, 0.16f, scheme.accent, 0.06f, {0.5f, 0, 0.6f})
        .Cylinder({0, -0.07f, 0}, 0.17f, 0.04f, Color::Hex(0xFFF3B8), 0.02f, kNeon);
    return lamp.Add(shade, Placed({0.3f, 1.52f, -0.16f}, {24, 0, 20}));
}

Model GymBalls(const Scheme& scheme) {
    Model balls;
    balls.Ball({-0.08f, 0.32f, 0}, Vector3(0.64f), scheme.accent, 9, kShiny);
    balls.Ball({0.26f, 0.17f, -0.22f}, Vector3(0.34f), kYellow, 9, kShiny);
    return balls.Ball({-0.08f, 0.32f, 0}, {0.66f, 0.05f, 0.66f}, scheme.Soft());
}

Model TeddyBear(const Scheme& scheme) {
    Model bear;
    const Color fur = Color::Hex(0xD9A066), light = Color::Hex(0xF5D9B0);
    bear.Ball({0, 0.3f, 0}, {0.46f, 0.5f, 0.4f}, fur, 0.2f)
        .Ball({0, 0.3f, -0.14f}, {0.28f, 0.32f, 0.16f}, light, 0.08f);
    bear.Ball({0, 0.72f, 0}, {0.48f, 0.42f, 0.4f}, fur, 0.2f)
        .Ball({0, 0.66f, -0.18f}, {0.2f, 0.16f, 0.12f}, light);
    bear.Ball({0, 0.7f, -0.25f}, {0.08f, 0.06f, 0.04f}, kDark);
    for (float side : {-1.0f, 1.0f}) {
        bear.Ball({side * 0.18f, 0.92f, 0}, {0.17f, 0.17f, 0.12f}, fur)
            .Ball({side * 0.26f, 0.36f, -0.1f}, {0.16f, 0.28f, 0.18f}, fur, 0.08f);
        bear.Ball({side * 0.14f, 0.1f, -0.22f}, {0.19f, 0.19f, 0.3f}, fur, 0.09f)
            .Ball({side * 0.1f, 0.76f, -0.19f}, Vector3(0.06f), kDark);
    }
    return bear.Box({0, 0.52f, -0.17f}, {0.24f, 0.1f, 0.1f}, scheme.accent, 0.04f);
}

Model Bookcase(const Scheme& scheme) {
    Model bookcase;
    bookcase.Box({0, 0.66f, 0.08f}, {0.68f, 1.32f, 0.34f}, scheme.wood, 0.05f);
    const Color covers[] = {kCoral, kTeal, kYellow, kNavy, kPink, kGreen, kOrange};
    for (int board = 0; board < 3; board++)
        for (int book = 0; book < 4; book++)
            bookcase.Box({-0.21f + book * 0.14f, 0.26f + board * 0.4f, -0.1f},
                         {0.11f, 0.26f + 0.04f * ((book + board) % 2), 0.06f},
                         covers[(book * 2 + board * 3) % 7], 0.02f);
    return bookcase.Ball({0, 1.42f, 0.06f}, {0.36f, 0.22f, 0.28f}, kLeaf);
}

Model HazardBarrel(const Scheme& scheme) {
    Model barrel;
    barrel.Cylinder({0, 0.36f, 0}, 0.27f, 0.72f, kYellow, 0.05f, kShiny)
        .Cylinder({0, 0.73f, 0}, 0.22f, 0.05f, kDark, 0.02f);
    for (float y : {0.2f, 0.52f}) barrel.Cylinder({0, y, 0}, 0.285f, 0.06f, kDark, 0.02f);
    barrel.Ball({0, 0.92f, 0}, Vector3(0.3f), kGreen, 9, kShiny);
    for (int spike = 0; spike < 6; spike++) {
        float angle = glm::radians(spike * 60.0f);
        barrel.Ball({std::cos(angle) * 0.19f, 0.96f, std::sin(angle) * 0.19f}, Vector3(0.1f),
                    Color::Hex(0x4FA35A));
    }
    return barrel;
}

Model Candles(const Scheme& scheme) {
    Model candles;
    candles.Box({0, 0.2f, 0}, {0.62f, 0.38f, 0.46f}, scheme.wood, 0.06f)
        .Box({0, 0.4f, 0}, {0.66f, 0.05f, 0.5f}, kWalnut, 0.02f);
    const Vector3 places[] = {{-0.19f, 0.34f, 0.05f}, {0.02f, 0.24f, -0.08f}, {0.2f, 0.42f, 0.07f}};
    for (Vector3 place : places) {
        candles.Cylinder({place.x, 0.42f + place.y / 2, place.z}, 0.075f, place.y, kCream, 0.03f);
        candles.Ball({place.x, 0.5f + place.y, place.z}, {0.08f, 0.15f, 0.08f}, kOrange, 9, kNeon);
    }
    return candles;
}

Model MirrorStand(const Scheme& scheme) {
    Model mirror;
    mirror.Cylinder({0, 0.05f, 0}, 0.24f, 0.09f, scheme.trim, 0.04f, kShiny)
        .Cylinder({0, 0.4f, 0.02f}, 0.04f, 0.7f, scheme.trim, 0.02f);
    mirror.Add(Model()
                   .Cylinder({}, 0.33f, 0.08f, scheme.accent, 0.04f, kShiny)
                   .Cylinder({0, 0.03f, 0}, 0.26f, 0.06f, Color::Hex(0xDDF4FF), 0.03f, {0.9f, 0.35f}),
               Placed({0, 1.04f, 0}, {-78, 0, 0}));
    return mirror;
}

Model WaxHeater(const Scheme& scheme) {
    Model heater;
    heater.Box({0, 0.3f, 0}, {0.6f, 0.58f, 0.46f}, scheme.body, 0.06f)
        .Box({0, 0.62f, 0}, {0.66f, 0.06f, 0.5f}, scheme.accent, 0.03f);
    for (float x : {-0.15f, 0.15f}) {
        heater.Cylinder({x, 0.73f, 0}, 0.13f, 0.18f, scheme.trim, 0.04f, kShiny);
        heater.Cylinder({x, 0.81f, 0}, 0.1f, 0.04f, x < 0 ? Color::Hex(0xFFC34D) : kRose, 0.02f,
                        {0.9f, 0.3f});
        Bar(heater, {x, 0.8f, 0}, {x + 0.1f, 1.02f, 0.05f}, 0.05f, scheme.wood);
    }
    return heater;
}

Model SteamGlobe(const Scheme& scheme) {
    Model globe;
    globe.Cylinder({0, 0.05f, 0}, 0.24f, 0.09f, scheme.trim)
        .Cylinder({0, 0.45f, 0}, 0.05f, 0.76f, scheme.trim, 0.02f);
    globe.Cylinder({0, 0.84f, 0}, 0.17f, 0.14f, scheme.accent, 0.05f)
        .Ball({0, 1.06f, 0}, Vector3(0.36f), kGlass, 9, {0.9f, 0.4f});
    for (int puff = 0; puff < 3; puff++)
        globe.Ball({0.12f + puff * 0.11f, 1.26f + puff * 0.1f, -0.04f}, Vector3(0.15f + puff * 0.04f), kWhite,
                   9, kLit);
    return globe;
}

Model PalmAndParasol(const Scheme& scheme) {
    Model beach;
    beach.Cylinder({0, 0.05f, 0}, 0.32f, 0.1f, Color::Hex(0xFFE3A8), 0.05f)
        .Cylinder({0, 0.74f, 0}, 0.03f, 1.4f, scheme.wood, 0.02f);
    beach.Cylinder({0, 1.42f, 0}, 0.42f, 0.24f, scheme.accent, 0.03f, {0.1f, 0, 0.15f})
        .Cylinder({0, 1.32f, 0}, 0.44f, 0.06f, kWhite, 0.03f);
    return beach.Ball({0.2f, 0.2f, -0.16f}, Vector3(0.24f), kCoral, 9, kShiny);
}
