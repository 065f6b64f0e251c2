#include "content/furniture/Beds.h"

#include <cmath>

#include "content/furniture/Emblems.h"

namespace {

void pillow(Model& model, Vector3 center, float width = 0.66f) {
    model.Box(center, {width, 0.17f, 0.4f}, kWhite, 0.085f);
}

// Frame, mattress, blanket and turned-down sheet: the part that all real beds share.
void bedding(Model& model, float width, const Scheme& scheme) {
    model.Box({0, 0.3f, 0}, {width, 0.16f, 1.9f}, scheme.trim, 0.06f, kShiny);
    model.Box({0, 0.47f, 0}, {width - 0.04f, 0.22f, 1.84f}, kWhite, 0.1f);
    model.Box({0, 0.53f, -0.3f}, {width + 0.02f, 0.2f, 1.24f}, scheme.accent, 0.1f);
    model.Box({0, 0.6f, 0.3f}, {width + 0.03f, 0.1f, 0.22f}, kWhite, 0.05f);
}

void castors(Model& model, float width, float length) {
    for (float x : {-0.5f, 0.5f})
        for (float z : {-0.5f, 0.5f})
            model.Cylinder({x * (width - 0.16f), 0.1f, z * (length - 0.2f)}, 0.07f, 0.2f, kDark);
}

// A seat, its back and its leg rest, so that a lying patient looks at home in a chair too.
void reclinerCushions(Model& model, const Scheme& scheme, float width) {
    model.Box({0, 0.48f, -0.05f}, {width, 0.2f, 0.78f}, scheme.accent, 0.1f);
    model.Add(Model().Box({}, {width, 0.18f, 0.86f}, scheme.accent, 0.09f),
              Placed({0, 0.6f, 0.68f}, {-14, 0, 0}));
    model.Add(Model().Box({}, {width * 0.9f, 0.16f, 0.62f}, scheme.accent, 0.08f),
              Placed({0, 0.42f, -0.68f}, {-10, 0, 0}));
    model.Add(Model().Box({}, {width * 0.62f, 0.14f, 0.28f}, kWhite, 0.07f),
              Placed({0, 0.74f, 0.88f}, {-14, 0, 0}));
}

void armRests(Model& model, const Scheme& scheme, float reach) {
    for (float side : {-1.0f, 1.0f}) {
        model.Box({side * reach, 0.66f, 0.1f}, {0.13f, 0.09f, 0.62f}, scheme.Deep(), 0.045f);
        model.Box({side * reach, 0.5f, 0.25f}, {0.07f, 0.3f, 0.09f}, scheme.trim, 0.03f, kShiny);
    }
}

}  // namespace

Model IntensiveBed(const Scheme& scheme) {
    Model bed;
    bedding(bed, 1.0f, scheme);
    pillow(bed, {0, 0.65f, 0.66f});
    for (float z : {-0.99f, 0.99f})
        bed.Box({0, 0.52f, z}, {1.08f, z < 0 ? 0.56f : 0.86f, 0.12f}, scheme.body, 0.06f);
    bed.Box({0, 0.66f, -1.06f}, {0.5f, 0.2f, 0.04f}, kScreen, 0.02f, kLit);
    for (float side : {-0.55f, 0.55f}) {
        for (float y : {0.62f, 0.78f})
            bed.Box({side, y, 0.34f}, {0.05f, 0.05f, 0.9f}, scheme.trim, 0.025f, kShiny);
        for (float z : {-0.08f, 0.76f}) bed.Box({side, 0.58f, z}, {0.05f, 0.42f, 0.05f}, scheme.trim, 0.025f);
    }
    castors(bed, 1.0f, 1.96f);
    return bed;
}

Model ExamCouch(const Scheme& scheme) {
    Model couch;
    couch.Box({0, 0.22f, 0}, {0.82f, 0.42f, 1.7f}, scheme.body, 0.06f);
    for (float z : {-0.42f, 0.42f}) {
        couch.Box({-0.42f, 0.24f, z}, {0.03f, 0.28f, 0.72f}, scheme.Soft(), 0.02f);
        couch.Box({0.42f, 0.24f, z}, {0.03f, 0.28f, 0.72f}, scheme.Soft(), 0.02f);
    }
    couch.Box({0, 0.5f, -0.28f}, {0.96f, 0.18f, 1.34f}, scheme.accent, 0.09f);
    couch.Add(Model().Box({}, {0.96f, 0.18f, 0.66f}, scheme.accent, 0.09f),
              Placed({0, 0.58f, 0.66f}, {-16, 0, 0}));
    couch.Box({0, 0.585f, -0.28f}, {0.6f, 0.04f, 1.3f}, kWhite, 0.02f);
    pillow(couch, {0, 0.73f, 0.74f}, 0.56f);
    return couch.Box({0, 0.09f, -1.05f}, {0.6f, 0.18f, 0.3f}, scheme.wood, 0.04f);
}

Model MaternityBed(const Scheme& scheme) {
    Model bed;
    bedding(bed, 1.16f, scheme);
    for (float x : {-0.27f, 0.27f}) pillow(bed, {x, 0.65f, 0.66f}, 0.5f);
    bed.Box({0, 0.5f, 0.99f}, {1.24f, 0.8f, 0.12f}, kWhite, 0.06f);
    bed.Box({0, 0.4f, -0.99f}, {1.24f, 0.48f, 0.12f}, kWhite, 0.06f);
    for (float x : {-0.3f, 0.0f, 0.3f})
        bed.Ball({x, 0.64f, -0.45f + 0.3f * (x == 0)}, {0.16f, 0.05f, 0.16f}, kWhite);
    castors(bed, 1.16f, 1.96f);
    return bed.Add(HeartEmblem(scheme), Tilted({0, 1.0f, 0.98f}, 0.62f));
}

Model OperatingTable(const Scheme& scheme) {
    Model table;
    table.Box({0, 0.07f, 0}, {0.7f, 0.14f, 1.0f}, scheme.trim, 0.06f, kShiny);
    table.Box({0, 0.26f, 0}, {0.36f, 0.4f, 0.46f}, scheme.body, 0.08f, kShiny);
    table.Box({0, 0.46f, 0}, {0.82f, 0.08f, 1.96f}, scheme.trim, 0.04f, kShiny);
    table.Box({0, 0.53f, 0}, {0.78f, 0.12f, 1.9f}, kDark, 0.06f);
    table.Box({0, 0.55f, -0.3f}, {0.98f, 0.12f, 1.16f}, scheme.accent, 0.05f);
    table.Box({0, 0.6f, -0.3f}, {0.4f, 0.05f, 0.5f}, scheme.Deep(), 0.02f);
    pillow(table, {0, 0.63f, 0.74f}, 0.46f);
    for (float side : {-1.0f, 1.0f})
        table.Add(Model().Box({}, {0.5f, 0.08f, 0.17f}, kDark, 0.04f),
                  Placed({side * 0.58f, 0.52f, 0.42f}, {0, side * 18, 0}));
    return table;
}

Model IsolationBed(const Scheme& scheme) {
    Model bed;
    bedding(bed, 1.0f, scheme);
    pillow(bed, {0, 0.64f, 0.64f});
    bed.Box({0, 0.42f, -0.99f}, {1.1f, 0.5f, 0.1f}, kYellow, 0.05f);
    for (int stripe = -2; stripe <= 2; stripe++)
        bed.Add(Model().Box({}, {0.09f, 0.4f, 0.03f}, kDark, 0.01f),
                Placed({stripe * 0.2f, 0.42f, -1.04f}, {0, 0, 28}));
    // Only hoops: a closed hood would hide the patient from above.
    for (float z : {0.95f, 0.2f}) {
        for (float side : {-0.56f, 0.56f})
            bed.Box({side, 0.72f, z}, {0.07f, 0.9f, 0.07f}, kGlass, 0.035f, kShiny);
        bed.Box({0, 1.17f, z}, {1.19f, 0.07f, 0.07f}, kGlass, 0.035f, kShiny);
    }
    for (float side : {-0.56f, 0.56f})
        bed.Box({side, 1.17f, 0.57f}, {0.07f, 0.07f, 0.82f}, kGlass, 0.035f, kShiny);
    bed.Box({0, 0.66f, 0.99f}, {1.12f, 1.0f, 0.06f}, kGlass, 0.03f, kShiny);
    castors(bed, 1.0f, 1.96f);
    return bed;
}

// One clear sheet over the hoops, pushed together at the head while it is open.
Model IsolationTent(bool open) {
    float length = open ? 0.07f : 0.86f;
    return Model().Box({0, 0.9f, 1.0f - length / 2}, {1.24f, 0.66f, length}, Color::Hex(0xC4F0FF, 0.26f),
                       0.06f, kShiny);
}

Model MassageTable(const Scheme& scheme) {
    // Somebody works at its head, so it ends earlier than the beds.
    Model table;
    Model legs;
    table.Add(Legs(legs, {0.86f, 1.6f}, 0.42f, 0.1f, scheme.wood), {0, 0, -0.12f});
    table.Box({0, 0.42f, -0.12f}, {0.9f, 0.1f, 1.66f}, scheme.wood, 0.04f);
    table.Box({0, 0.51f, -0.12f}, {0.92f, 0.14f, 1.68f}, kCream, 0.07f);
    table.Box({0, 0.55f, -0.45f}, {0.98f, 0.12f, 0.9f}, scheme.accent, 0.05f);
    table.Box({0, 0.6f, 0.12f}, {0.99f, 0.05f, 0.14f}, scheme.Soft(), 0.02f);
    for (float x : {-0.16f, 0.16f})
        table.Ball({x, 0.57f, 0.72f}, {0.16f, 0.14f, 0.34f}, scheme.accent, 0.07f);
    table.Ball({0, 0.57f, 0.84f}, {0.4f, 0.14f, 0.14f}, scheme.accent, 0.07f);
    return table;
}

Model TherapyMat(const Scheme& scheme) {
    Model mat;
    mat.Box({0, 0.22f, 0}, {1.1f, 0.38f, 1.84f}, scheme.wood, 0.05f);
    for (int third = -1; third <= 1; third++)
        mat.Box({0, 0.49f, third * 0.63f}, {1.18f, 0.18f, 0.64f}, third ? scheme.accent : scheme.Soft(),
                0.07f);
    return mat.Add(Model().Cylinder({}, 0.13f, 0.9f, kYellow, 0.06f), Placed({0, 0.68f, 0.72f}, {0, 0, 90}));
}

Model TherapyBoard(const Scheme& scheme) {
    Model board;
    board.Box({0, 0.6f, -0.18f}, {0.94f, 0.08f, 1.36f}, scheme.body, 0.04f, kShiny);
    board.Box({0, 0.63f, -0.18f}, {0.7f, 0.04f, 1.2f}, scheme.Deep(), 0.02f);
    for (float side : {-1.0f, 1.0f}) {
        Vector3 grip{side * kTherapyGrip.x, kTherapyGrip.y, kTherapyGrip.z};
        for (float end : {-0.14f, 0.14f})
            Bar(board, grip + Vector3(0, -0.17f, end), grip + Vector3(0, 0, end), 0.05f, scheme.trim, kShiny);
        board.Box(grip, {0.07f, 0.07f, 0.36f}, kDark, 0.035f);
    }
    return board;
}

namespace {
// Back and leg rest are hinged to the seat. `recline` 0: somebody sits here; 1: lies.
Model dentalChair(const Scheme& scheme, float recline) {
    constexpr float kWidth = 0.72f;
    Model chair, back, legRest;
    chair.Box({0, 0.06f, 0}, {kWidth, 0.12f, 1.1f}, scheme.trim, 0.06f, kShiny);
    chair.Cylinder({0, 0.24f, 0}, 0.2f, 0.36f, scheme.body, 0.05f, kShiny);
    chair.Box({0, 0.48f, -0.05f}, {kWidth, 0.2f, 0.78f}, scheme.accent, 0.1f);
    back.Box({0, 0, 0.41f}, {kWidth, 0.18f, 0.86f}, scheme.accent, 0.09f);
    back.Box({0, 0.1f, 0.62f}, {kWidth * 0.62f, 0.14f, 0.28f}, kWhite, 0.07f);
    legRest.Box({0, 0, -0.31f}, {kWidth * 0.9f, 0.16f, 0.62f}, scheme.accent, 0.08f);
    chair.Add(back, Placed({0, 0.5f, 0.28f}, {glm::mix(-78.0f, -14.0f, recline), 0, 0}));
    chair.Add(legRest, Placed({0, 0.46f, -0.38f}, {glm::mix(-42.0f, -10.0f, recline), 0, 0}));
    armRests(chair, scheme, 0.44f);
    // Basin and lamp share a post on the far side, out of the dentist's way.
    chair.Cylinder({-0.64f, 0.42f, 0.5f}, 0.09f, 0.84f, scheme.body, 0.03f);
    chair.Cylinder({-0.64f, 0.88f, 0.5f}, 0.19f, 0.12f, scheme.body, 0.05f, {0.7f, 0, 1.2f});
    chair.Cylinder({-0.64f, 0.94f, 0.5f}, 0.15f, 0.03f, kWater, 0.01f, kPolished);
    Bar(chair, {-0.64f, 0.8f, 0.72f}, {-0.64f, 1.5f, 0.86f}, 0.07f, scheme.trim);
    Bar(chair, {-0.64f, 1.5f, 0.86f}, {-0.1f, 1.44f, 0.96f}, 0.07f, scheme.trim);
    return chair.Box({0.02f, 1.4f, 0.96f}, {0.42f, 0.12f, 0.24f}, scheme.body, 0.06f)
        .Box({0.02f, 1.335f, 0.96f}, {0.32f, 0.03f, 0.16f}, kYellow, 0.01f, kNeon);
}
}  // namespace

Model DentalChair(const Scheme& scheme) { return dentalChair(scheme, 0); }
Model LyingDentalChair(const Scheme& scheme) { return dentalChair(scheme, 1); }

Model BeautyRecliner(const Scheme& scheme) {
    Model chair;
    chair.Cylinder({0, 0.06f, 0}, 0.42f, 0.12f, scheme.trim, 0.05f, kShiny);
    chair.Cylinder({0, 0.24f, 0}, 0.13f, 0.36f, scheme.trim, 0.03f, kShiny);
    reclinerCushions(chair, scheme, 0.86f);
    armRests(chair, scheme, 0.5f);
    return chair.Box({0, 0.62f, -0.3f}, {0.9f, 0.06f, 0.5f}, kWhite, 0.03f);
}

Model RingLightChair(const Scheme& scheme) {
    Model chair = BeautyRecliner(scheme);
    constexpr int kLamps = 12;
    for (int lamp = 0; lamp < kLamps; lamp++) {
        float angle = glm::two_pi<float>() * float(lamp) / kLamps;
        chair.Add(
            Model()
                .Ball({0.46f * std::cos(angle), 0.46f * std::sin(angle), 0.05f}, Vector3(0.2f), scheme.Deep())
                .Ball({0.46f * std::cos(angle), 0.46f * std::sin(angle), 0}, Vector3(0.17f),
                      Color::Hex(0xFFF6CF), 9, kNeon),
            Tilted({0, 0.86f, 1.12f}));
    }
    return chair;
}

Model LipsSofa(const Scheme& scheme) {
    Model sofa;
    sofa.Box({0, 0.22f, 0}, {0.96f, 0.3f, 1.8f}, scheme.Deep(), 0.13f);
    reclinerCushions(sofa, scheme, 0.9f);
    return sofa.Add(LipsEmblem(scheme), Tilted({0, 0.88f, 1.14f}, 1.5f));
}

Model PeachCouch(const Scheme& scheme) {
    Model couch;
    Legs(couch, {0.9f, 1.7f}, 0.3f, 0.11f, scheme.wood);
    couch.Box({0, 0.42f, 0}, {0.98f, 0.28f, 1.86f}, scheme.accent, 0.14f);
    couch.Box({0, 0.56f, 0.05f}, {0.78f, 0.08f, 1.5f}, kCream, 0.04f);
    // A bolster in the shape that everybody comes for.
    for (float side : {-1.0f, 1.0f})
        couch.Ball({side * 0.24f, 0.6f, -0.98f}, {0.54f, 0.5f, 0.5f},
                   side < 0 ? kPeach : Color::Hex(0xFF9F88), 0.24f, kShiny);
    return couch.Add(Model().Ball({}, {0.36f, 0.1f, 0.16f}, kLeaf, 0.05f),
                     Placed({0.16f, 0.88f, -0.98f}, {0, 20, 14}));
}

Model MilkBath(const Scheme& scheme) {
    Model bath;
    for (float x : {-0.4f, 0.4f})
        for (float z : {-0.8f, 0.8f}) bath.Ball({x, 0.09f, z}, Vector3(0.2f), kGold, 9, kShiny);
    bath.Box({0, 0.34f, 0}, {1.12f, 0.44f, 2.06f}, kWhite, 0.2f, kShiny);
    bath.Box({0, 0.54f, 0}, {1.2f, 0.12f, 2.14f}, scheme.accent, 0.06f, kShiny);
    bath.Box({0, 0.57f, 0}, {0.94f, 0.08f, 1.88f}, Color::Hex(0xFFF3DC), 0.04f, kPolished);
    const Vector3 foam[] = {{-0.36f, 0.62f, -0.7f}, {-0.2f, 0.64f, -0.84f}, {0.34f, 0.62f, -0.78f},
                            {0.4f, 0.62f, 0.2f},    {-0.4f, 0.62f, 0.1f},   {0.1f, 0.62f, -0.86f}};
    for (Vector3 bubble : foam) bath.Ball(bubble, {0.24f, 0.16f, 0.22f}, kWhite, 9, kShiny);
    Bar(bath, {0.48f, 0.56f, -0.99f}, {0.48f, 0.86f, -0.99f}, 0.07f, kGold, kShiny);
    Bar(bath, {0.48f, 0.86f, -0.99f}, {0.4f, 0.82f, -0.8f}, 0.07f, kGold, kShiny);
    return bath.Box({0, 0.66f, 0.86f}, {0.56f, 0.14f, 0.28f}, scheme.Soft(), 0.07f);
}

Model TwinCouch(const Scheme& scheme) {
    Model couch;
    couch.Cylinder({0, 0.06f, 0}, 0.46f, 0.12f, scheme.trim, 0.05f, kShiny)
        .Cylinder({0, 0.24f, 0}, 0.14f, 0.36f, scheme.trim, 0.03f, kShiny);
    for (float side : {-1.0f, 1.0f}) {
        Scheme half = scheme;
        half.accent = side < 0 ? kRose : kBlue;
        Model cushions;
        reclinerCushions(cushions, half, 0.47f);
        couch.Add(cushions, {side * 0.24f, 0, 0});
        couch.Ball({side * 0.52f, 0.62f, 0.1f}, {0.16f, 0.14f, 0.7f}, half.Deep(), 0.07f);
    }
    return couch;
}

Model WaxLounger(const Scheme& scheme) {
    Model lounger;
    Legs(lounger, {0.86f, 1.7f}, 0.4f, 0.1f, scheme.trim);
    lounger.Box({0, 0.46f, 0}, {0.98f, 0.16f, 1.9f}, scheme.accent, 0.08f);
    for (int stripe = -3; stripe <= 3; stripe++)
        lounger.Box({0, 0.55f, stripe * 0.25f}, {0.9f, 0.05f, 0.13f}, kWhite, 0.025f);
    // Fresh paper for everybody.
    lounger.Add(
        Model().Cylinder({}, 0.15f, 0.86f, kWhite, 0.04f).Cylinder({}, 0.05f, 1.0f, scheme.Deep(), 0.02f),
        Placed({0, 0.6f, -1.06f}, {0, 0, 90}));
    return lounger.Box({0, 0.64f, 0.76f}, {0.6f, 0.16f, 0.32f}, scheme.Soft(), 0.08f);
}

Model SalonChair(const Scheme& scheme) {
    Model chair;
    chair.Cylinder({0, 0.05f, 0}, 0.44f, 0.1f, scheme.trim, 0.045f, kShiny);
    chair.Cylinder({0, 0.22f, 0}, 0.1f, 0.34f, kDark, 0.03f);
    reclinerCushions(chair, scheme, 0.78f);
    for (float side : {-0.48f, 0.48f})
        chair.Box({side, 0.6f, 0.06f}, {0.16f, 0.26f, 0.7f}, scheme.Deep(), 0.08f);
    // The washing basin at the head.
    chair.Cylinder({0, 0.62f, 1.08f}, 0.27f, 0.26f, scheme.body, 0.08f, {0.7f, 0, 1.25f});
    return chair.Cylinder({0, 0.74f, 1.08f}, 0.24f, 0.04f, kWater, 0.02f, kPolished);
}

Model TalkingCouch(const Scheme& scheme) {
    Model couch;
    Legs(couch, {0.9f, 1.8f}, 0.2f, 0.11f, scheme.wood);
    couch.Box({0, 0.32f, 0}, {1.0f, 0.26f, 1.9f}, scheme.accent, 0.11f);
    couch.Box({0, 0.49f, -0.14f}, {0.9f, 0.18f, 1.52f}, scheme.Soft(), 0.09f);
    couch.Add(Model().Box({}, {0.98f, 0.22f, 0.56f}, scheme.accent, 0.11f),
              Placed({0, 0.64f, 0.76f}, {-34, 0, 0}));
    couch.Box({-0.46f, 0.56f, 0.16f}, {0.2f, 0.42f, 1.5f}, scheme.accent, 0.1f);
    for (float z : {-0.55f, -0.1f, 0.35f})
        couch.Ball({-0.35f, 0.6f, z}, {0.05f, 0.06f, 0.06f}, scheme.Deep());
    return couch.Add(Model().Box({}, {0.42f, 0.14f, 0.4f}, kYellow, 0.07f),
                     Placed({0.08f, 0.78f, 0.66f}, {-34, 20, 0}));
}

Model TanningBed(const Scheme& scheme) {
    Model bed;
    bed.Box({0, 0.24f, 0}, {1.06f, 0.44f, 1.96f}, scheme.accent, 0.16f, kShiny);
    bed.Box({0, 0.46f, 0}, {0.92f, 0.1f, 1.82f}, kWhite, 0.05f);
    for (int tube = -2; tube <= 2; tube++)
        bed.Box({tube * 0.17f, 0.53f, 0}, {0.1f, 0.07f, 1.66f}, Color::Hex(0x9FD0FF), 0.035f, kNeon);
    // The lid stands open to the west, or nobody would see who lies below it.
    Model lid;
    lid.Box({}, {0.16f, 0.86f, 1.9f}, scheme.accent, 0.08f, kShiny);
    for (int tube = -1; tube <= 1; tube++)
        lid.Box({0.1f, tube * 0.24f, 0}, {0.05f, 0.1f, 1.6f}, Color::Hex(0xC7A6FF), 0.025f, kNeon);
    bed.Add(lid, Placed({-0.72f, 0.84f, 0}, {0, 0, 24}));
    return bed.Box({0, 0.62f, 0.78f}, {0.5f, 0.1f, 0.22f}, kCream, 0.05f);
}
