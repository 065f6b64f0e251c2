#include "content/furniture/Machines.h"

#include "content/furniture/Emblems.h"

namespace {

const Color kHair = Color::Hex(0x7A5236), kHotStone = Color::Hex(0x5E6780);

// Most devices are a cabinet on castors with a coloured front.
void cabinet(Model& model, Vector3 size, const Scheme& scheme) {
    model.Box({0, 0.06f, 0}, {size.x * 0.9f, 0.12f, size.z * 0.9f}, kDark, 0.04f);
    model.Box({0, 0.1f + size.y / 2, 0}, size, scheme.body, 0.09f, kShiny);
    model.Box({0, 0.1f + size.y * 0.42f, -size.z / 2}, {size.x * 0.76f, size.y * 0.6f, 0.05f}, scheme.accent,
              0.03f);
}

void buttons(Model& model, Vector3 first, int count, float step) {
    const Color colors[] = {kCoral, kYellow, kGreen, kBlue};
    for (int button = 0; button < count; button++)
        Disc(model, first + Vector3(button * step, 0, 0), 0.045f, 0.05f, colors[button % 4], kLit);
}

Model& moving(Model& machine, const Model& part, const Matrix4& place = Matrix4(1)) {
    machine.material = kMovingPart;
    machine.Add(part, place);
    machine.material = "";
    return machine;
}

void hose(Model& model, Vector3 from, Vector3 to, Color color) {
    Vector3 sag = (from + to) * 0.5f - Vector3(0, 0.18f, 0);
    Bar(model, from, sag, 0.06f, color);
    Bar(model, sag, to, 0.06f, color);
}

}  // namespace

Model VitalsMonitor(const Scheme& scheme) {
    Model machine;
    machine.Box({-0.24f, 0.07f, -0.1f}, {0.5f, 0.13f, 0.56f}, scheme.body, 0.05f, kShiny);
    machine.Box({-0.24f, 0.14f, -0.1f}, {0.4f, 0.04f, 0.44f}, kDark, 0.02f);
    machine.Box({-0.24f, 0.75f, 0.24f}, {0.1f, 1.3f, 0.08f}, scheme.trim, 0.03f, kShiny);
    moving(machine, Model().Box({-0.24f, 1.36f, 0.1f}, {0.34f, 0.07f, 0.3f}, scheme.accent, 0.03f));
    machine.Box({0.3f, 0.5f, 0.1f}, {0.46f, 0.96f, 0.44f}, scheme.accent, 0.08f);
    Screen(machine, {0.3f, 1.22f, -0.02f}, {0.5f, 0.38f}, Color::Hex(0x2F3C66));
    return Pulse(machine, {0.3f, 1.22f, -0.05f}, 0.42f, Color::Hex(0x7CF0B0));
}

Model Treadmill(const Scheme& scheme) {
    Model machine;
    machine.Box({0, 0.12f, 0}, {0.8f, 0.2f, 0.9f}, scheme.accent, 0.08f);
    machine.Box({0, 0.21f, -0.04f}, {0.56f, 0.06f, 0.8f}, kDark, 0.03f);
    Model belt;  // runs on by the distance of two lines
    for (int line = 0; line < 3; line++)
        belt.Box({0, 0.235f, -0.17f + line * 0.25f}, {0.5f, 0.02f, 0.05f}, kWhite, 0.01f);
    moving(machine, belt);
    for (float side : {-0.36f, 0.36f}) {
        Bar(machine, {side, 0.2f, 0.3f}, {side, 1.05f, 0.38f}, 0.08f, scheme.body);
        Bar(machine, {side, 0.95f, 0.36f}, {side, 0.88f, -0.14f}, 0.08f, kDark);
    }
    machine.Box({0, 1.1f, 0.38f}, {0.8f, 0.34f, 0.12f}, scheme.body, 0.06f);
    return machine.Box({0, 1.12f, 0.31f}, {0.44f, 0.22f, 0.03f}, kScreen, 0.02f, kLit);
}

Model BabyCrib(const Scheme& scheme) {
    Model crib;
    Legs(crib, {0.9f, 0.66f}, 0.4f, 0.09f, scheme.wood);
    crib.Box({0, 0.46f, 0}, {0.98f, 0.24f, 0.74f}, scheme.body, 0.1f);
    crib.Box({0, 0.58f, 0}, {0.82f, 0.12f, 0.58f}, scheme.Soft(), 0.05f);
    for (float x : {-0.46f, 0.46f}) crib.Box({x, 0.66f, 0}, {0.08f, 0.34f, 0.74f}, scheme.accent, 0.04f);
    crib.Ball({-0.22f, 0.74f, 0}, {0.28f, 0.26f, 0.28f}, kSkin, 0.13f);
    crib.Ball({-0.24f, 0.84f, 0.02f}, {0.14f, 0.1f, 0.12f}, kHair);
    crib.Ball({0.12f, 0.68f, 0}, {0.48f, 0.2f, 0.38f}, scheme.accent, 0.1f);
    // A mobile turns above the child.
    Bar(crib, {0.4f, 0.6f, 0.34f}, {0.4f, 1.42f, 0.34f}, 0.05f, scheme.wood);
    Bar(crib, {0.4f, 1.42f, 0.34f}, {-0.16f, 1.42f, 0.1f}, 0.05f, scheme.wood);
    const Color toys[] = {kYellow, kBlue, kCoral};
    Model mobile;
    for (int toy = 0; toy < 3; toy++)
        mobile.Ball({-0.34f + toy * 0.18f, 1.26f, 0.18f - 0.08f * toy}, Vector3(0.16f), toys[toy]);
    return moving(crib, mobile);
}

Model ThoughtMachine(const Scheme& scheme) {
    Model machine;
    machine.Box({0, 0.36f, 0}, {1.0f, 0.68f, 0.5f}, scheme.wood, 0.08f);
    for (int book = 0; book < 5; book++) {
        const Color covers[] = {kCoral, kTeal, kYellow, kNavy, kPink};
        machine.Box({-0.34f + book * 0.17f, 0.4f, -0.24f}, {0.13f, 0.36f + 0.06f * (book % 2), 0.08f},
                    covers[book], 0.02f);
    }
    machine.Cylinder({0, 0.76f, 0}, 0.26f, 0.12f, scheme.trim, 0.05f, kShiny);
    return moving(machine, MindEmblem(scheme), Tilted({0, 1.16f, -0.02f}, 1.2f));
}

Model AirPurifier(const Scheme& scheme) {
    Model machine;
    machine.Cylinder({-0.12f, 0.62f, 0.05f}, 0.38f, 1.2f, scheme.body, 0.12f, kShiny);
    for (int vent = 0; vent < 4; vent++)
        machine.Cylinder({-0.12f, 0.3f + vent * 0.14f, 0.05f}, 0.39f, 0.05f, scheme.accent, 0.02f);
    machine.Cylinder({-0.12f, 1.0f, 0.05f}, 0.39f, 0.08f, Color::Hex(0xB9A2FF), 0.03f, kNeon);
    machine.Cylinder({-0.12f, 1.25f, 0.05f}, 0.26f, 0.06f, kDark, 0.03f);
    Model fan;
    for (float yaw : {0.0f, 60.0f, 120.0f})
        fan.Add(Model().Box({-0.12f, 1.29f, 0.05f}, {0.46f, 0.03f, 0.08f}, kWhite, 0.015f),
                glm::translate(Matrix4(1), {-0.12f, 0, 0.05f}) * Placed({}, {0, yaw, 0}) *
                    glm::translate(Matrix4(1), {0.12f, 0, -0.05f}));
    moving(machine, fan);
    machine.Cylinder({0.4f, 0.36f, -0.12f}, 0.15f, 0.68f, kYellow, 0.08f, kShiny);
    machine.Cylinder({0.4f, 0.74f, -0.12f}, 0.06f, 0.12f, kDark, 0.02f);
    hose(machine, {0.4f, 0.78f, -0.12f}, {0.14f, 0.9f, -0.12f}, kDark);
    return machine;
}

Model SurgeryTower(const Scheme& scheme) {
    Model machine;
    cabinet(machine, {0.7f, 0.8f, 0.56f}, scheme);
    Screen(machine, {0, 1.14f, 0.04f}, {0.56f, 0.36f}, Color::Hex(0x2F3C66));
    Pulse(machine, {0, 1.14f, 0.01f}, 0.46f, Color::Hex(0x7CF0B0));
    // The lamp reaches towards the table without covering it.
    Bar(machine, {-0.42f, 0.1f, 0.2f}, {-0.42f, 1.6f, 0.2f}, 0.08f, scheme.trim);
    Bar(machine, {-0.42f, 1.6f, 0.2f}, {-0.6f, 1.62f, -0.1f}, 0.07f, scheme.trim);
    Model lamp;
    lamp.Cylinder({}, 0.3f, 0.1f, scheme.body, 0.05f, kShiny)
        .Cylinder({0, -0.05f, 0}, 0.25f, 0.04f, Color::Hex(0xFFF6CF), 0.02f, kNeon);
    moving(machine, lamp, Placed({-0.5f, 1.52f, -0.16f}, {30, 0, 0}));
    for (float x : {0.46f, 0.62f})
        machine.Cylinder({x - 0.02f, 0.34f, 0.14f}, 0.075f, 0.66f, x < 0.5f ? kGreen : kBlue, 0.06f, kShiny);
    return machine;
}

Model Ventilator(const Scheme& scheme) {
    Model machine;
    cabinet(machine, {0.62f, 0.7f, 0.52f}, scheme);
    machine.Cylinder({0, 1.0f, 0.1f}, 0.05f, 0.4f, scheme.trim, 0.02f);
    Screen(machine, {-0.24f, 1.38f, 0}, {0.44f, 0.34f}, Color::Hex(0x2F3C66));
    Screen(machine, {0.28f, 1.32f, -0.02f}, {0.4f, 0.3f}, Color::Hex(0x2F3C66));
    Pulse(machine, {-0.24f, 1.42f, -0.03f}, 0.36f, Color::Hex(0x7CF0B0));
    Pulse(machine, {0.28f, 1.34f, -0.05f}, 0.32f, Color::Hex(0xFF8FA0));
    machine.Cylinder({0.42f, 0.5f, -0.06f}, 0.13f, 0.5f, kGlass, 0.04f, {0.8f, 0.2f});
    moving(machine, Model().Cylinder({0.42f, 0.5f, -0.06f}, 0.14f, 0.4f, kBlue, 0.04f, kLit));  // bellows
    hose(machine, {0.2f, 0.78f, -0.26f}, {-0.4f, 0.72f, -0.3f}, kSteel);
    buttons(machine, {-0.16f, 0.72f, -0.27f}, 3, 0.16f);
    return machine;
}

Model StoneOven(const Scheme& scheme) {
    Model machine;
    machine.Box({0, 0.3f, 0}, {0.96f, 0.56f, 0.62f}, scheme.wood, 0.06f);
    for (int slat = 0; slat < 4; slat++)
        machine.Box({-0.36f + slat * 0.24f, 0.3f, -0.31f}, {0.17f, 0.5f, 0.05f}, kWalnut, 0.02f);
    machine.Box({0, 0.6f, 0}, {0.84f, 0.08f, 0.5f}, kOrange, 0.03f, kLit);
    const Vector3 stones[] = {{-0.26f, 0, -0.06f},
                              {0.02f, 0, 0.08f},
                              {0.28f, 0, -0.05f},
                              {-0.1f, 0.12f, 0.04f},
                              {0.16f, 0.12f, 0.02f}};
    for (Vector3 stone : stones)
        machine.Ball(stone + Vector3(0, 0.7f, 0), {0.3f, 0.16f, 0.26f}, kHotStone, 0.08f, kShiny);
    // A stack of balanced stones is what everybody knows massage rooms by.
    Model stack;
    for (int stone = 0; stone < 3; stone++)
        stack.Ball({0.02f, 0.93f + stone * 0.12f, 0.03f},
                   {0.3f - stone * 0.07f, 0.13f, 0.26f - stone * 0.05f}, stone % 2 ? kCream : kHotStone,
                   0.065f);
    return moving(machine, stack);
}

Model LipPump(const Scheme& scheme) {
    Model machine;
    cabinet(machine, {0.7f, 0.62f, 0.5f}, scheme);
    for (int gloss = 0; gloss < 3; gloss++) {
        const Color shades[] = {kRose, kRed, kPink};
        machine.Cylinder({-0.2f + gloss * 0.2f, 0.82f, -0.14f}, 0.055f, 0.18f, kGold, 0.02f, kShiny);
        machine.Cylinder({-0.2f + gloss * 0.2f, 0.95f, -0.14f}, 0.045f, 0.14f, shades[gloss], 0.03f,
                         {0.6f, 0, 0.7f});
    }
    return moving(machine, LipsEmblem(scheme), Tilted({0, 1.2f, 0.1f}, 1.25f));
}

Model DentalTower(const Scheme& scheme) {
    Model machine;
    cabinet(machine, {0.74f, 0.6f, 0.5f}, scheme);
    machine.Box({0, 0.76f, -0.16f}, {0.84f, 0.06f, 0.4f}, scheme.trim, 0.03f, kShiny);
    for (int drill = 0; drill < 4; drill++) {
        float x = -0.27f + drill * 0.18f;
        Bar(machine, {x, 0.72f, -0.37f}, {x, 0.9f, -0.28f}, 0.05f, drill % 2 ? scheme.accent : kWhite);
    }
    return moving(machine, ToothEmblem(scheme), Tilted({0, 1.2f, 0.08f}, 1.15f));
}

Model SkinScope(const Scheme& scheme) {
    Model machine;
    cabinet(machine, {0.7f, 0.6f, 0.5f}, scheme);
    // A cut through the skin, layer by layer, and the big lens above it.
    const Color layers[] = {Color::Hex(0xFFE08A), Color::Hex(0xFF9C93), kSkin};
    for (int layer = 0; layer < 3; layer++)
        machine.Box({-0.12f, 0.76f + layer * 0.11f, -0.02f}, {0.42f, 0.12f, 0.34f}, layers[layer], 0.03f);
    for (float x : {-0.2f, -0.04f})
        Bar(machine, {x, 1.0f, -0.04f}, {x + 0.03f, 1.14f, -0.02f}, 0.025f, kHair);
    Bar(machine, {0.3f, 0.66f, 0.12f}, {0.3f, 1.4f, 0.12f}, 0.07f, scheme.trim);
    Bar(machine, {0.3f, 1.4f, 0.12f}, {0.05f, 1.46f, 0}, 0.07f, scheme.trim);
    Model lens;
    lens.Cylinder({}, 0.27f, 0.09f, scheme.accent, 0.04f, kShiny)
        .Cylinder({0, 0.02f, 0}, 0.21f, 0.08f, kGlass, 0.03f, {0.9f, 0.5f});
    return moving(machine, lens, Placed({-0.14f, 1.42f, -0.04f}, {-50, 0, 0}));
}

Model BotoxDispenser(const Scheme& scheme) {
    Model machine;
    cabinet(machine, {0.78f, 0.56f, 0.5f}, scheme);
    for (int vial = 0; vial < 4; vial++) {
        machine.Cylinder({-0.27f + vial * 0.18f, 0.77f, -0.14f}, 0.06f, 0.18f, kGlass, 0.02f, kPolished);
        machine.Cylinder({-0.27f + vial * 0.18f, 0.88f, -0.14f}, 0.05f, 0.05f,
                         vial % 2 ? kGold : scheme.accent, 0.02f);
    }
    return moving(machine, SyringeEmblem(scheme), Tilted({0, 1.18f, 0.1f}, 1.3f));
}

Model ImplantDisplay(const Scheme& scheme) {
    Model machine;
    machine.Box({0, 0.74f, 0.2f}, {1.04f, 1.46f, 0.1f}, scheme.body, 0.05f);
    const Color gels[] = {Color::Hex(0xFFD3DD), kPink, kPeach};
    for (int board = 0; board < 3; board++) {
        float y = 0.18f + board * 0.46f, depth = 0.56f - board * 0.08f;
        machine.Box({0, y, 0.2f - depth / 2}, {1.0f, 0.07f, depth}, board == 0 ? scheme.accent : scheme.trim,
                    0.03f);
        float size = 0.2f + board * 0.06f;
        Model pair;
        for (float x : {-0.24f, 0.24f}) {
            pair.Ball({x, y + size * 0.4f, -0.06f}, {size * 1.5f, size, size * 1.4f}, gels[board],
                      size * 0.5f, kPolished);
            pair.Ball({x, y + size * 0.88f, -0.06f}, Vector3(0.07f), kRose);
        }
        board == 2 ? moving(machine, pair) : machine.Add(pair);  // the largest wobble
    }
    return machine;
}

Model HoodDryer(const Scheme& scheme) {
    Model machine;
    machine.Cylinder({-0.26f, 0.05f, 0}, 0.26f, 0.1f, scheme.trim, 0.04f, kShiny)
        .Cylinder({-0.26f, 0.6f, 0.1f}, 0.05f, 1.1f, scheme.trim, 0.02f);
    moving(machine, Model()
                        .Ball({-0.26f, 1.3f, 0}, {0.6f, 0.5f, 0.56f}, scheme.accent, 0.24f, kShiny)
                        .Ball({-0.26f, 1.18f, -0.12f}, {0.44f, 0.36f, 0.4f}, kDark, 0.18f));
    const Color wigs[] = {kHair, Color::Hex(0xE8A24E), kViolet};
    for (int head = 0; head < 2; head++) {
        float y = head * 0.56f;
        machine.Box({0.3f, 0.24f + y / 2, 0.1f - head * 0.0f}, {0.5f, 0.48f + y, 0.2f + 0.26f * (1 - head)},
                    scheme.body, 0.05f);
        machine.Ball({0.3f, 0.66f + y, head ? 0.1f : -0.04f}, {0.26f, 0.34f, 0.26f}, kSkin, 0.12f);
        machine.Ball({0.3f, 0.76f + y, head ? 0.12f : -0.02f}, {0.36f, 0.26f, 0.34f}, wigs[head], 0.12f,
                     kShiny);
    }
    return machine;
}

Model PeachPress(const Scheme& scheme) {
    Model machine;
    machine.Cylinder({0, 0.16f, 0}, 0.44f, 0.3f, scheme.body, 0.08f, kShiny)
        .Cylinder({0, 0.34f, 0}, 0.38f, 0.1f, scheme.accent, 0.04f);
    machine.Cylinder({0, 0.4f, 0}, 0.4f, 0.04f, Color::Hex(0xFFE3A8), 0.02f, kNeon);
    return moving(machine, PeachEmblem(scheme), Tilted({0, 0.86f, 0}, 1.35f));
}

Model RejuvenationClock(const Scheme& scheme) {
    Model machine;
    cabinet(machine, {0.8f, 0.44f, 0.54f}, scheme);
    machine.Cylinder({0, 0.6f, 0}, 0.36f, 0.08f, scheme.trim, 0.03f, kShiny);
    moving(machine, HourglassEmblem(scheme), Tilted({0, 1.12f, 0}, 1.2f));
    return machine.Box({0, 0.62f, -0.24f}, {0.5f, 0.05f, 0.08f}, Color::Hex(0xFFC7E3), 0.02f, kNeon);
}

Model TwinCapsule(const Scheme& scheme) {
    Model machine, halves;
    machine.Cylinder({0, 0.1f, 0}, 0.5f, 0.2f, scheme.body, 0.08f, kShiny);
    for (float side : {-1.0f, 1.0f}) {
        Color half = side < 0 ? kRose : kBlue;
        halves.Cylinder({side * 0.25f, 0.78f, 0}, 0.23f, 1.16f, Mix(half, kWhite, 0.45f), 0.1f,
                        {0.9f, 0.25f});
        halves.Cylinder({side * 0.25f, 0.24f, 0}, 0.25f, 0.12f, half, 0.04f)
            .Cylinder({side * 0.25f, 1.38f, 0}, 0.25f, 0.14f, half, 0.06f);
        // A dress form in each half, to be seen from both sides.
        for (float front : {-0.14f, 0.14f})
            halves.Ball({side * 0.25f, 0.62f, front}, {0.2f, 0.42f, 0.2f}, half, 0.1f)
                .Ball({side * 0.25f, 0.94f, front}, Vector3(0.2f), half);
    }
    return moving(machine, halves.Box({0, 0.8f, 0}, {0.07f, 1.1f, 0.5f}, scheme.trim, 0.03f, kShiny));
}

Model BronzeShower(const Scheme& scheme) {
    Model machine;
    machine.Cylinder({0, 0.06f, 0}, 0.48f, 0.12f, scheme.trim, 0.05f, kShiny);
    for (int panel = 0; panel < 5; panel++) {
        float angle = -72.0f + panel * 36.0f;
        Model one;
        one.Box({0, 0.78f, 0.42f}, {0.28f, 1.36f, 0.08f}, scheme.accent, 0.04f);
        one.Box({0, 0.78f, 0.37f}, {0.12f, 1.2f, 0.05f}, Color::Hex(0xFFE9A0), 0.025f, kNeon);
        machine.Add(one, {0, 0, 0}, angle);
    }
    return moving(machine, SunEmblem(scheme), Tilted({0, 1.42f, 0.3f}, 0.75f));
}

Model HairLaser(const Scheme& scheme) {
    Model machine;
    cabinet(machine, {0.62f, 0.86f, 0.52f}, scheme);
    machine.Add(Model().Box({}, {0.52f, 0.05f, 0.36f}, kScreen, 0.03f, kLit),
                Placed({0, 1.02f, -0.06f}, {-30, 0, 0}));
    buttons(machine, {-0.16f, 0.84f, -0.27f}, 3, 0.16f);
    Bar(machine, {0.3f, 0.8f, 0.1f}, {0.42f, 1.36f, 0}, 0.07f, scheme.trim);
    hose(machine, {0.42f, 1.36f, 0}, {0.44f, 0.9f, -0.26f}, kDark);
    Model gun;
    Bar(gun, {0.44f, 0.92f, -0.26f}, {0.36f, 0.66f, -0.34f}, 0.12f, kWhite, kShiny);
    return moving(machine, gun.Ball({0.345f, 0.6f, -0.36f}, Vector3(0.13f), kCoral, 9, kNeon));
}
