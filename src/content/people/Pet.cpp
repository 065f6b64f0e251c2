#include "content/people/Pet.h"

#include <cmath>

#include "content/people/Joints.h"
#include "content/people/Palette.h"

namespace {
using namespace People;
constexpr Color kEyes = 0x2E2A44_rgb, kNose = 0x4B3A46_rgb;
void Legs(const PetLook& look, const PetMotion& m, const Matrix4& root, const Matrix4& body, Model& into) {
    float swing = std::sin(m.stride) * glm::clamp(m.pace / 1.2f, 0.0f, 1.0f) * 0.7f;
    float fold = glm::max(m.lying, 0.0f), half = 0.15f * look.length;
    for (int leg = 0; leg < 4; leg++) {
        bool isFront = leg < 2;
        float step = (leg == 0 || leg == 3 ? swing : -swing);
        // Lying, the paws point forwards; sitting, the hind ones do.
        float forward =
            step + 1.45f * fold + (isFront ? 0.15f * m.sitting + 0.9f * m.playing : 1.3f * m.sitting);
        const Matrix4& from = isFront ? body : root;
        float height = isFront ? 0.0f : 0.20f - 0.11f * glm::max(m.sitting, fold);
        into.at =
            Turned(Moved(from, {Side(leg & 1) * 0.095f, isFront ? -0.07f : height, isFront ? half : -half}),
                   -forward, kX);
        into.Ball({0, -0.08f, 0}, {0.11f, 0.24f, 0.12f}, look.coat, 0.055f);
        into.Ball({0, -0.17f, 0.02f}, {0.12f, 0.08f, 0.15f}, look.patch);
    }
}

void Tail(const PetLook& look, const PetMotion& m, const Matrix4& body, Model& into) {
    bool isCat = look.kind == PetLook::Kind::Cat;
    float wag = std::sin(m.clock * (isCat ? 1.7f : 11)) * (isCat ? 0.35f : 0.5f) * (1 - 0.6f * m.lying);
    into.at = Turned(Turned(Moved(body, {0, 0.07f, -0.21f * look.length}), wag, isCat ? kZ : kY),
                     isCat ? -0.35f : -0.75f, kX);
    if (isCat)
        into.Ball({0, 0.17f, 0}, {0.075f, 0.40f, 0.075f}, look.coat),
            into.Ball({0, 0.34f, 0}, {0.09f, 0.12f, 0.09f}, look.patch);
    else
        into.Ball({0, 0.10f, 0}, {0.10f, 0.26f, 0.10f}, look.coat);
}

void Head(const PetLook& look, const PetMotion& m, Model& into) {
    bool isCat = look.kind == PetLook::Kind::Cat;
    Matrix4 head = into.at;
    into.Ball({0, 0.10f, 0.02f}, {0.42f, 0.36f, 0.37f}, look.coat, 0.17f);
    into.Ball({0, 0.03f, 0.17f}, {isCat ? 0.20f : 0.22f, isCat ? 0.12f : 0.15f, isCat ? 0.11f : 0.20f},
              look.patch);
    into.Ball({0, isCat ? 0.065f : 0.075f, isCat ? 0.225f : 0.26f}, {0.07f, 0.05f, 0.05f},
              isCat ? kPink : kNose, 9, {0.8f});
    float t = std::fmod(m.clock, 4.1f), open = t < 0.15f ? 0.2f : 1;
    for (int side = 0; side < 2; side++) {
        float x = Side(side);
        into.Ball({x * 0.105f, 0.125f, 0.192f}, {0.065f, 0.095f * open, 0.045f}, kEyes, 9, {1});
        if (look.ears == PetLook::Ears::Floppy) {
            into.at = Turned(Moved(head, {x * 0.20f, 0.20f, -0.01f}), x * 0.25f, kZ);
            into.Ball({0, -0.09f, 0}, {0.09f, 0.27f, 0.17f}, Mix(look.coat, kNose, 0.35f));
        } else {
            into.at = Turned(Moved(head, {x * 0.125f, 0.25f, -0.01f}), -x * 0.25f, kZ);
            into.Box({0, 0.05f, 0}, {0.15f, 0.18f, 0.08f}, look.coat, 0.035f, {0.1f, 0, 0.2f});
            into.Box({0, 0.04f, 0.03f}, {0.08f, 0.12f, 0.05f}, kPink, 0.02f, {0.1f, 0, 0.2f});
        }
        into.at = head;
    }
    if (look.isSick) {
        into.at = Turned(Moved(head, {0, 0.07f, 0.02f}), 1.3f, kX);
        into.Cylinder({0, -0.03f, 0}, 0.22f, 0.14f, Color::Hex(0xDDF1FF), 0.02f, {0.7f, 0, 1.45f});
        into.at = head;
    }
}
}  // namespace

void PetMotion::Advance(float seconds) {
    clock += seconds;
    auto glide = [&](float& weight, bool isWanted) {
        weight += (float(isWanted) - weight) * glm::min(1.0f, seconds * 10);
    };
    glide(sitting, pose == Pose::Sit || pose == Pose::Wash);
    glide(lying, pose == Pose::Lie);
    glide(playing, pose == Pose::Play);
    glide(washing, pose == Pose::Wash);
    pace += (speed - pace) * glm::min(1.0f, seconds * 12);
    stride = std::fmod(stride + seconds * pace * 7, glm::two_pi<float>());
}

void DrawPet(const PetLook& look, const PetMotion& motion, const Matrix4& place, Model& into) {
    PetMotion m = motion;
    m.clock += m.variety;
    float walking = glm::clamp(m.pace / 1.2f, 0.0f, 1.0f), t = m.clock;
    float hop =
        std::abs(std::cos(m.stride)) * 0.035f * walking + std::abs(std::sin(t * 7)) * 0.06f * m.playing;
    Matrix4 root = Moved(glm::scale(place, Vector3(look.size)), {0, hop, 0});
    // Sitting lifts the chest, playing bows it, washing shakes it.
    float pitch = -0.55f * m.sitting + 0.30f * m.playing;
    Matrix4 body = Moved(root, {0, 0.27f - 0.13f * m.lying + 0.03f * m.sitting, 0});
    body = Turned(Turned(body, pitch, kX), 0.14f * std::sin(t * 24) * m.washing, kZ);

    Legs(look, m, root, body, into);
    Tail(look, m, body, into);
    into.at = body;
    into.Ball({0, 0, 0}, {0.31f, 0.28f, 0.50f * look.length}, look.coat, 0.14f);
    into.Ball({0, -0.035f, 0.03f}, {0.27f, 0.25f, 0.42f * look.length}, look.patch, 0.12f);
    if (look.isPregnant) into.Ball({0, -0.04f, -0.04f}, {0.43f, 0.32f, 0.40f}, look.coat);
    if (look.isSick) into.Ball({0, 0.01f, -0.10f * look.length}, {0.34f, 0.30f, 0.13f}, kWhite, 0.06f);

    float nod = -pitch - 0.15f + 0.05f * std::sin(t * 2), tilt = 0.22f * std::sin(t * 0.8f) * (1 - walking);
    into.at = Turned(Turned(Moved(body, {0, 0.14f, 0.20f * look.length}), nod, kX), tilt, kZ);
    into.Cylinder({0, 0.0f, -0.02f}, 0.125f, 0.06f, look.collar, 0.03f);
    into.at = Moved(into.at, {0, 0.05f, 0.02f});
    Head(look, m, into);
    into.at = Matrix4(1);
}

namespace Looks {
namespace {
using enum PetLook::Kind;
using enum PetLook::Ears;
// clang-format off: a row a person
constexpr PetLook pets[] = {
    {.kind = Dog, .ears = Floppy, .coat = 0xE3A765_rgb, .patch = 0xFFF0DA_rgb, .collar = kRed},
    {.kind = Dog, .ears = Up, .coat = 0x8A6A58_rgb, .patch = 0xF3D9BD_rgb, .collar = kBlue, .length = 1.25f},
    {.kind = Dog, .ears = Floppy, .coat = 0xF7F4EE_rgb, .patch = 0xFFFFFF_rgb, .collar = kGreen,
     .size = 1.12f},
    {.kind = Cat, .ears = Up, .coat = 0xF5A65B_rgb, .patch = 0xFFF4E3_rgb, .collar = kTeal, .size = 0.92f},
    {.kind = Cat, .ears = Up, .coat = 0x6B7388_rgb, .patch = 0xE8ECF4_rgb, .collar = kMagenta, .size = 0.92f},
    {.kind = Cat, .ears = Up, .coat = 0xFBF7F0_rgb, .patch = 0xF0B98C_rgb, .collar = kViolet, .size = 0.88f},
};
// clang-format on
}  // namespace
constinit const std::span<const PetLook> kPets = pets;

PetLook Young(PetLook parent) {
    parent.size *= 0.55f, parent.length = 0.85f;
    parent.isPregnant = parent.isSick = false;
    return parent;
}
}  // namespace Looks
