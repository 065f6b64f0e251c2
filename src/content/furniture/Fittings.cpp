#include "content/furniture/Fittings.h"

#include "content/furniture/Building.h"

namespace {

const Color kBottles[] = {kCoral, kBlue, kMint, kYellow, kLilac, kPink, kTeal};

Model crown() {
    Model crown;
    crown.Box({0, 0, 0}, {0.62f, 0.14f, 0.2f}, kGold, 0.05f, kShiny);
    for (int point = -1; point <= 1; point++) {
        float height = point ? 0.22f : 0.3f;
        crown.Box({point * 0.24f, height / 2, 0}, {0.17f, height, 0.16f}, kGold, 0.05f, {0.6f, 0, 0.5f});
        crown.Ball({point * 0.24f, height + 0.05f, 0}, Vector3(0.13f), point ? kCoral : kBlue, 9, kPolished);
    }
    return crown;
}

}  // namespace

Model Plant(float height, Color pot) {
    Model plant;
    plant.Cylinder({0, 0.2f, 0}, 0.2f, 0.4f, pot, 0.06f, {0.3f, 0, 1.25f});
    const Vector3 leaves[] = {
        {0.14f, 0, 0.02f}, {-0.02f, 0.12f, 0.14f}, {-0.14f, 0.02f, -0.02f}, {0.02f, 0.1f, -0.13f}};
    for (int leaf = 0; leaf < 4; leaf++)
        plant.Ball(leaves[leaf] + Vector3(0, height * 0.7f, 0), {0.36f, 0.42f, 0.36f},
                   leaf % 2 ? kLeaf : kLeafLight);
    return plant;
}

Model TallPlant(const Scheme& scheme) {
    Model plant;
    plant.Box({0, 0.2f, 0}, {0.44f, 0.4f, 0.44f}, scheme.trim, 0.07f, kShiny);
    plant.Cylinder({0, 0.62f, 0}, 0.04f, 0.6f, kBark, 0.02f);
    for (int leaf = 0; leaf < 6; leaf++)
        plant.Add(Model().Ball({0, 0, 0.2f}, {0.18f, 0.07f, 0.44f}, leaf % 2 ? kLeaf : kLeafLight, 0.1f),
                  Placed({0, 0.95f + 0.06f * (leaf % 2), 0}, {leaf % 2 ? -28.0f : 12.0f, leaf * 60.0f, 0}));
    return plant;
}

Model Cupboard(const Scheme& scheme) {
    Model cupboard;
    cupboard.Box({0, 0.46f, 0}, {1.3f, 0.84f, 0.42f}, scheme.body, 0.05f);
    cupboard.Box({0, 0.9f, 0}, {1.36f, 0.08f, 0.46f}, scheme.wood, 0.03f);
    for (float x : {-0.32f, 0.32f}) {
        cupboard.Box({x, 0.47f, -0.21f}, {0.58f, 0.68f, 0.04f}, scheme.accent, 0.03f);
        cupboard.Box({x * 0.35f, 0.55f, -0.25f}, {0.04f, 0.18f, 0.04f}, scheme.trim, 0.02f, kShiny);
    }
    for (int bottle = 0; bottle < 3; bottle++)
        cupboard.Cylinder({-0.42f + bottle * 0.22f, 1.06f, 0}, 0.08f, 0.24f, kBottles[bottle * 2], 0.03f,
                          kShiny);
    return cupboard.Box({0.38f, 1.0f, 0}, {0.36f, 0.12f, 0.28f}, kWhite, 0.05f);
}

Model Rug(Vector2 size, const Scheme& scheme) {
    Model rug;
    rug.material = kRugEdge;
    rug.Box({0, 0.03f, 0}, {size.x, 0.04f, size.y}, scheme.accent, 0.02f, {0});
    rug.material = kRugMiddle;
    return rug.Box({0, 0.04f, 0}, {size.x - 0.24f, 0.04f, size.y - 0.24f}, scheme.Soft(), 0.02f, {0});
}

Model Aquarium(const Scheme& scheme) {
    Model tank;
    tank.Box({0, 0.28f, 0}, {1.1f, 0.56f, 0.46f}, scheme.wood, 0.05f);
    tank.Box({0, 0.82f, 0}, {1.04f, 0.52f, 0.42f}, kWater, 0.05f, {0.9f, 0.35f});
    tank.Box({0, 1.1f, 0}, {1.1f, 0.08f, 0.48f}, scheme.accent, 0.03f);
    for (int fish = 0; fish < 3; fish++) {
        Vector3 place(-0.32f + fish * 0.32f, 0.78f + 0.13f * (fish % 2), -0.22f);
        tank.Ball(place, {0.16f, 0.1f, 0.05f}, fish % 2 ? kYellow : kOrange)
            .Box(place + Vector3(0.1f, 0, 0), {0.05f, 0.1f, 0.03f}, kOrange, 0.01f);
    }
    return tank.Ball({-0.42f, 0.68f, -0.22f}, {0.08f, 0.22f, 0.05f}, kLeaf);
}

Model Vanity(const Scheme& scheme) {
    Model vanity;
    vanity.Box({0, 0.36f, 0}, {1.0f, 0.68f, 0.42f}, scheme.body, 0.05f)
        .Box({0, 0.72f, 0}, {1.08f, 0.07f, 0.5f}, scheme.accent, 0.03f);
    vanity.Box({0, 1.2f, 0.18f}, {0.94f, 0.9f, 0.08f}, scheme.accent, 0.08f);
    vanity.Box({0, 1.2f, 0.14f}, {0.72f, 0.7f, 0.04f}, Color::Hex(0xDDF4FF), 0.04f, {0.9f, 0.3f});
    for (float side : {-0.41f, 0.41f})
        for (float y : {0.9f, 1.2f, 1.5f})
            vanity.Ball({side, y, 0.12f}, {0.1f, 0.1f, 0.08f}, Color::Hex(0xFFF3B8), 9, kNeon);
    return vanity.Cylinder({-0.25f, 0.84f, -0.06f}, 0.06f, 0.18f, kRose, 0.02f)
        .Cylinder({0.2f, 0.81f, -0.08f}, 0.09f, 0.1f, kGold, 0.03f);
}

Model EmblemPanel(const Scheme& scheme, const Model& emblem, int level, bool premium, bool flat) {
    Model panel;
    float width = level == 0 ? 1.1f : 1.7f, height = level == 0 ? 1.4f : 1.65f;
    Color frame = premium ? kGold : scheme.accent;
    panel.Box({0, height / 2, 0.03f}, {width, height, 0.1f}, frame, 0.05f, premium ? kShiny : Finish{});
    panel.Box({0, height / 2, -0.02f}, {width - 0.16f, height - 0.16f, 0.06f}, scheme.Soft(), 0.03f);
    if (level == 2)
        for (float side : {-0.5f, 0.5f})
            panel.Box({side * (width - 0.34f), height / 2, -0.07f}, {0.05f, height - 0.4f, 0.04f},
                      premium ? Color::Hex(0xFFF0B0) : kWhite, 0.02f, kNeon);
    if (premium) panel.Add(crown(), Tilted({0, height + 0.14f, -0.02f}, 1.2f));
    float size = level == 0 ? 1.0f : 1.25f;
    if (flat)
        return panel.Add(emblem,
                         glm::scale(Placed({0, height - 0.7f, -0.08f}), Vector3(size, size * 1.2f, 0.4f)));
    return panel.Add(emblem, Tilted({0, height - 0.6f, -0.26f}, size));
}

Model Diploma(const Scheme& scheme) {
    Model diploma;
    diploma.Box({}, {0.8f, 0.62f, 0.07f}, kGold, 0.03f, kShiny)
        .Box({0, 0, -0.03f}, {0.64f, 0.46f, 0.04f}, kCream, 0.01f);
    for (float y : {0.11f, 0.02f}) diploma.Box({0, y, -0.055f}, {0.42f, 0.03f, 0.01f}, kNavy, 0.005f);
    Disc(diploma, {0.14f, -0.12f, -0.06f}, 0.07f, 0.03f, kRed);
    return Model().Add(diploma, Tilted({0, 0, -0.18f}));
}

Model FlowerBox(const Scheme& scheme) {
    Model box;
    box.Box({0, 0.36f, 0}, {1.5f, 0.72f, 0.24f}, scheme.trim, 0.05f, kShiny)
        .Box({0, 0.74f, 0}, {1.42f, 0.1f, 0.2f}, kBark, 0.03f);
    for (int flower = 0; flower < 6; flower++) {
        float x = -0.62f + flower * 0.25f;
        box.Ball({x, 0.86f, 0}, {0.3f, 0.26f, 0.24f}, flower % 2 ? kLeaf : kLeafLight);
        if (flower % 2) box.Ball({x, 1.0f, -0.05f}, {0.17f, 0.13f, 0.17f}, scheme.accent);
    }
    return box;
}

Model BareBricks(float width) {
    constexpr int kRows = 3;
    constexpr float kHeight = 0.2f;
    Model wall;
    for (int row = 0; row < kRows; row++) {
        bool isShifted = row % 2;
        float brick = width / 4, y = kHeight * (float(row) + 0.5f);
        for (int i = 0; i < (isShifted ? 3 : 4); i++)
            wall.Box({brick * (float(i) + (isShifted ? 1 : 0.5f)) - width / 2, y, 0},
                     {brick - 0.03f, kHeight - 0.03f, 0.05f}, i % 2 ? kPeach : Color::Hex(0xE8A68C), 0.02f);
    }
    return wall;
}

Model Panelling(float width) {
    Model wall;
    int boards = int(width / 0.4f);
    float board = width / float(boards);
    for (int i = 0; i < boards; i++)
        wall.Box({board * (float(i) + 0.5f) - width / 2, 0.3f, 0}, {board - 0.03f, 0.6f, 0.05f}, kMarble,
                 0.02f);
    wall.material = kDoorPaint;
    return wall.Box({0, 0.62f, 0}, {width, 0.08f, 0.1f}, kBlue, 0.03f);
}

Model BuildersBoxes() {
    Model boxes;
    const struct {
        Vector3 place;
        float size, yaw;
    } pile[] = {{{-0.3f, 0, 0}, 0.6f, 8}, {{0.36f, 0, 0.05f}, 0.5f, -14}, {{-0.2f, 0.6f, 0}, 0.42f, 24}};
    for (const auto& box : pile) {
        Model one;
        one.Box({0, box.size / 2, 0}, Vector3(box.size), Color::Hex(0xD9A873), 0.03f);
        one.Box({0, box.size / 2 + 0.01f, 0}, {box.size * 0.2f, box.size + 0.01f, box.size + 0.02f}, kCream,
                0.02f);
        boxes.Add(one, box.place, box.yaw);
    }
    return boxes;
}
