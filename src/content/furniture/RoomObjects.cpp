#include "content/furniture/RoomObjects.h"

namespace {

const Color kTissue = Color::Hex(0xF3EEDF), kSoiled = Color::Hex(0xC9B98A), kSlime = Color::Hex(0xA8C94F);

Model puddle(Color color) {
    Model water;
    water.Cylinder({0, 0.03f, -0.3f}, 0.19f, 0.03f, color, 0.015f, kPolished);
    return water.Cylinder({-0.2f, 0.03f, -0.36f}, 0.12f, 0.03f, color, 0.015f, kPolished)
        .Cylinder({0.24f, 0.03f, -0.38f}, 0.08f, 0.03f, color, 0.015f, kPolished);
}

Model washbasin(const Scheme& scheme) {
    Model basin;
    basin.Box({0, 0.34f, 0.05f}, {0.7f, 0.66f, 0.48f}, scheme.accent, 0.06f);
    basin.Box({0, 0.7f, 0.03f}, {0.78f, 0.14f, 0.56f}, scheme.body, 0.06f, kShiny);
    basin.Ball({0, 0.76f, -0.04f}, {0.5f, 0.06f, 0.34f}, kWater, 0.03f, kPolished);
    basin.Cylinder({0, 0.86f, 0.2f}, 0.035f, 0.24f, scheme.trim, 0.02f, kShiny);
    basin.Box({0, 0.97f, 0.11f}, {0.06f, 0.06f, 0.22f}, scheme.trim, 0.03f, kShiny);
    return basin.Cylinder({0.28f, 0.84f, 0.1f}, 0.05f, 0.16f, kRose, 0.02f);
}

Model washbasinDirt(const Scheme&) {
    Model dirt = puddle(kWater);
    dirt.Ball({0, 0.78f, -0.04f}, {0.52f, 0.07f, 0.36f}, kSlime, 0.03f);
    const Vector3 foam[] = {
        {-0.2f, 0.82f, -0.1f}, {-0.05f, 0.84f, 0.02f}, {0.16f, 0.81f, -0.12f}, {0.32f, 0.6f, -0.24f}};
    for (Vector3 bubble : foam) dirt.Ball(bubble, Vector3(0.17f), kSoiled);
    return dirt;
}

Model wasteBin(const Scheme& scheme) {
    Model bin;
    bin.Cylinder({0, 0.33f, 0}, 0.25f, 0.64f, scheme.trim, 0.05f, {0.5f, 0, 1.15f});
    bin.Cylinder({0, 0.67f, 0}, 0.3f, 0.08f, scheme.accent, 0.04f);
    return bin.Box({0, 0.05f, -0.26f}, {0.2f, 0.06f, 0.14f}, kDark, 0.03f);
}

Model wasteBinDirt(const Scheme&) {
    Model dirt;
    const Vector3 litter[] = {{-0.08f, 0.76f, 0},     {0.12f, 0.78f, 0.06f},  {0.02f, 0.88f, -0.04f},
                              {0.38f, 0.09f, -0.24f}, {-0.36f, 0.09f, -0.3f}, {0.1f, 0.08f, -0.42f}};
    for (size_t piece = 0; piece < std::size(litter); piece++)
        dirt.Ball(litter[piece], {0.24f, 0.18f, 0.22f}, piece % 2 ? kSoiled : kTissue, 0.07f);
    return dirt.Add(Model().Ball({}, {0.12f, 0.07f, 0.34f}, kYellow, 0.035f),
                    Placed({-0.14f, 0.82f, -0.16f}, {20, 40, 0}));
}

Model linenBasket(const Scheme& scheme) {
    Model basket;
    basket.Box({0, 0.28f, 0}, {0.7f, 0.52f, 0.54f}, scheme.wood, 0.08f);
    for (float y : {0.16f, 0.36f})
        basket.Box({0, y, 0}, {0.73f, 0.06f, 0.57f}, Mix(scheme.wood, kBark, 0.35f), 0.03f);
    for (int fold = 0; fold < 3; fold++)
        basket.Box({0, 0.56f + fold * 0.09f, 0}, {0.56f, 0.09f, 0.42f}, fold % 2 ? kWhite : scheme.accent,
                   0.045f);
    return basket;
}

Model linenBasketDirt(const Scheme&) {
    Model dirt;
    dirt.Add(Model().Ball({}, {0.72f, 0.22f, 0.5f}, kSoiled, 0.1f), Placed({0.02f, 0.84f, 0}, {8, 20, 6}));
    dirt.Add(Model().Ball({}, {0.4f, 0.2f, 0.34f}, kTissue, 0.09f),
             Placed({-0.14f, 0.96f, -0.06f}, {0, -30, 12}));
    dirt.Add(Model().Ball({}, {0.3f, 0.62f, 0.1f}, kSoiled, 0.05f), Placed({0.2f, 0.5f, -0.32f}, {6, 0, 4}));
    return dirt.Ball({-0.22f, 0.07f, -0.4f}, {0.4f, 0.13f, 0.26f}, kTissue, 0.06f);
}

Model instrumentTray(const Scheme& scheme) {
    Model tray;
    tray.Cylinder({0, 0.05f, 0}, 0.26f, 0.08f, scheme.trim)
        .Cylinder({0, 0.36f, 0}, 0.05f, 0.6f, scheme.trim, 0.02f);
    tray.Box({0, 0.68f, 0}, {0.76f, 0.07f, 0.52f}, scheme.trim, 0.03f, kShiny)
        .Box({0, 0.71f, 0}, {0.66f, 0.04f, 0.42f}, scheme.accent, 0.02f);
    for (int tool = 0; tool < 3; tool++)
        tray.Box({-0.2f + tool * 0.12f, 0.75f, 0}, {0.045f, 0.03f, 0.3f}, kWhite, 0.015f, kPolished);
    return tray.Cylinder({0.2f, 0.79f, 0.06f}, 0.08f, 0.15f, kGlass, 0.03f, kPolished);
}

Model instrumentTrayDirt(const Scheme&) {
    Model dirt = puddle(kSlime);
    dirt.Ball({-0.1f, 0.76f, 0}, {0.5f, 0.06f, 0.34f}, kSlime, 0.03f, kShiny)
        .Ball({0.12f, 0.7f, -0.27f}, {0.14f, 0.26f, 0.07f}, kSlime, 0.03f, kShiny);
    dirt.Ball({-0.2f, 0.84f, 0.05f}, {0.2f, 0.14f, 0.2f}, kTissue, 0.06f)
        .Ball({0.02f, 0.83f, -0.1f}, {0.17f, 0.12f, 0.17f}, kSoiled, 0.06f);
    return dirt.Add(Model().Cylinder({}, 0.05f, 0.2f, kGlass, 0.02f),
                    Placed({0.28f, 0.06f, -0.36f}, {0, 30, 90}));
}

Model towelRack(const Scheme& scheme) {
    Model rack;
    for (float x : {-0.34f, 0.34f}) rack.Box({x, 0.42f, 0}, {0.07f, 0.84f, 0.42f}, scheme.wood, 0.03f);
    for (float y : {0.12f, 0.46f, 0.8f}) rack.Box({0, y, 0}, {0.7f, 0.05f, 0.42f}, scheme.wood, 0.02f);
    for (int roll = 0; roll < 6; roll++)
        rack.Add(Model().Cylinder({}, 0.1f, 0.38f, roll % 2 ? scheme.accent : kWhite, 0.05f),
                 Placed({-0.2f + roll % 3 * 0.2f, 0.25f + roll / 3 * 0.34f, -0.02f}, {90, 0, 0}));
    return rack.Box({0, 0.88f, 0}, {0.5f, 0.12f, 0.32f}, scheme.Soft(), 0.05f);
}

Model towelRackDirt(const Scheme& scheme) {
    Model dirt = puddle(kWater);
    dirt.Add(Model().Ball({}, {0.5f, 0.16f, 0.4f}, kSoiled, 0.07f), Placed({0.04f, 0.98f, 0}, {0, 30, 10}));
    dirt.Add(Model().Ball({}, {0.3f, 0.58f, 0.1f}, kSoiled, 0.05f),
             Placed({-0.16f, 0.66f, -0.27f}, {0, 0, -8}));
    return dirt.Ball({0.18f, 0.09f, -0.38f}, {0.46f, 0.17f, 0.26f}, Mix(scheme.accent, kGrime, 0.5f), 0.07f);
}

Model teaTable(const Scheme& scheme) {
    Model table;
    table.Cylinder({0, 0.05f, 0}, 0.22f, 0.07f, scheme.trim)
        .Cylinder({0, 0.28f, 0}, 0.05f, 0.44f, scheme.trim, 0.02f);
    table.Cylinder({0, 0.53f, 0}, 0.38f, 0.07f, scheme.wood, 0.03f);
    table.Ball({-0.1f, 0.68f, 0.08f}, {0.24f, 0.22f, 0.24f}, scheme.accent, 9, kShiny);
    return table.Cylinder({0.16f, 0.62f, -0.08f}, 0.07f, 0.12f, kWhite, 0.03f)
        .Cylinder({-0.08f, 0.62f, -0.2f}, 0.07f, 0.12f, kWhite, 0.03f);
}

Model teaTableDirt(const Scheme&) {
    Model dirt = puddle(kGrime);
    dirt.Ball({0.08f, 0.58f, -0.08f}, {0.46f, 0.05f, 0.4f}, kGrime, 0.02f, kShiny);
    const Vector3 tissues[] = {
        {-0.2f, 0.66f, -0.16f}, {0.24f, 0.66f, 0.1f}, {0.32f, 0.08f, -0.28f}, {-0.3f, 0.08f, -0.26f}};
    for (Vector3 tissue : tissues) dirt.Ball(tissue, {0.2f, 0.16f, 0.18f}, kTissue, 0.06f);
    return dirt;
}

Model flowerStand(const Scheme& scheme) {
    Model stand;
    stand.Cylinder({0, 0.28f, 0}, 0.24f, 0.54f, scheme.body, 0.05f, {0.4f, 0, 0.8f})
        .Cylinder({0, 0.7f, 0}, 0.12f, 0.3f, scheme.trim, 0.05f, {0.6f, 0, 1.3f});
    const Vector3 flowers[] = {{-0.15f, 1.02f, 0}, {0.15f, 1.04f, 0.03f}, {0, 1.13f, 0.08f}, {0, 1, -0.14f}};
    for (Vector3 flower : flowers)
        stand.Ball(flower, Vector3(0.22f), scheme.accent)
            .Ball(flower + Vector3(0, 0.06f, -0.07f), Vector3(0.1f), kYellow);
    return stand.Ball({0, 0.9f, 0}, {0.36f, 0.16f, 0.32f}, kLeaf);
}

Model flowerStandDirt(const Scheme&) {
    Model dirt = puddle(kWater);
    dirt.Ball({0, 1.04f, 0}, {0.5f, 0.34f, 0.42f}, kGrime, 0.14f);
    for (int leaf = 0; leaf < 4; leaf++)
        dirt.Ball({-0.34f + leaf * 0.22f, 0.06f, -0.34f + 0.12f * (leaf % 2)}, {0.18f, 0.06f, 0.14f}, kSoiled,
                  0.03f);
    return dirt;
}

Model medicineCart(const Scheme& scheme) {
    Model cart;
    Legs(cart, {0.62f, 0.48f}, 0.16f, 0.1f, kDark);
    cart.Box({0, 0.42f, 0}, {0.68f, 0.56f, 0.52f}, scheme.body, 0.06f, kShiny);
    for (int drawer = 0; drawer < 3; drawer++) {
        cart.Box({0, 0.24f + drawer * 0.18f, -0.26f}, {0.58f, 0.14f, 0.03f}, scheme.accent, 0.02f);
        cart.Box({0, 0.26f + drawer * 0.18f, -0.285f}, {0.2f, 0.03f, 0.03f}, kWhite, 0.015f);
    }
    const Color pills[] = {kCoral, kYellow, kBlue};
    for (int bottle = 0; bottle < 3; bottle++)
        cart.Cylinder({-0.2f + bottle * 0.2f, 0.79f, 0.04f}, 0.07f, 0.18f, pills[bottle], 0.02f)
            .Cylinder({-0.2f + bottle * 0.2f, 0.9f, 0.04f}, 0.06f, 0.05f, kWhite, 0.02f);
    return cart;
}

Model medicineCartDirt(const Scheme&) {
    Model dirt = puddle(kRose);
    dirt.Ball({0, 0.73f, -0.06f}, {0.6f, 0.06f, 0.4f}, kRose, 0.03f, kShiny)
        .Ball({-0.14f, 0.62f, -0.28f}, {0.13f, 0.3f, 0.06f}, kRose, 0.03f, kShiny);
    for (int pill = 0; pill < 5; pill++)
        dirt.Ball({-0.34f + pill * 0.17f, 0.06f, -0.36f + 0.1f * (pill % 2)}, {0.13f, 0.08f, 0.09f},
                  pill % 2 ? kYellow : kWhite, 0.04f);
    return dirt;
}

}  // namespace

const RoomObjectLook kWashbasin{"Washbasin", washbasin, washbasinDirt};
const RoomObjectLook kWasteBin{"WasteBin", wasteBin, wasteBinDirt};
const RoomObjectLook kLinenBasket{"LinenBasket", linenBasket, linenBasketDirt};
const RoomObjectLook kInstrumentTray{"InstrumentTray", instrumentTray, instrumentTrayDirt};
const RoomObjectLook kTowelRack{"TowelRack", towelRack, towelRackDirt};
const RoomObjectLook kTeaTable{"TeaTable", teaTable, teaTableDirt};
const RoomObjectLook kFlowerStand{"FlowerStand", flowerStand, flowerStandDirt};
const RoomObjectLook kMedicineCart{"MedicineCart", medicineCart, medicineCartDirt};
