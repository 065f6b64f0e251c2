#include "people/Pet.h"

#include <cmath>

#include "people/Joints.h"
#include "people/Palette.h"

namespace {
using namespace People;
constexpr Color kNose = 0x4B3A46_rgb, kTongue = 0xFF8FA3_rgb, kMud = 0x8A6440_rgb, kIce = 0x7CC4FF_rgb,
                kPlaster = 0xFFFDF6_rgb, kFoam = 0xFFFFFF_rgb, kWater = 0x9FDCFF_rgb;
constexpr float kPetFaceTilt = -0.30f;  // up to the camera

// At `from`, with its own down towards `to`.
Matrix4 Hanging(Vector3 from, Vector3 to) {
    Vector3 along = to - from;
    float length = glm::length(along);
    Vector3 down = length > 0.01f ? along / length : Vector3(0, -1, 0);
    Vector3 across = glm::normalize(glm::cross(down, std::abs(down.z) > 0.9f ? kY : kZ));
    return Matrix4(Vector4(across, 0), Vector4(-down, 0), Vector4(glm::cross(across, -down), 0),
                   Vector4(from, 1));
}

// Where its joints are at one moment.
struct PetSkeleton {
    PetSkeleton(const PetLook& look, const PetMotion& motion, const Matrix4& place)
        : posture(motion.Now(look)), root(glm::scale(place, Vector3(look.size))) {
        const PetPosture& p = posture;
        Matrix4 level = Turned(Turned(Moved(Matrix4(1), p.body), p.yaw, kY), p.roll, kZ);
        Matrix4 own = Turned(level, -p.pitch, kX);
        neck = Vector3(own * Vector4(0, 0.115f, 0.185f * look.length, 1)) + p.head;
        for (int paw = 0; paw < 4; paw++) {
            float side = Side(paw & 1), end = paw < 2 ? 0.155f : -0.16f;
            shoulders[paw] = own * Vector4(side * 0.085f * look.girth, -0.05f, end * look.length, 1);
        }
        chest = own * Vector4(0, 0.04f, 0.25f * look.length - 0.07f, 1);
        body = root * own;
        Vector3 rump = own * Vector4(0, 0.05f, -0.225f * look.length, 1);
        tail = root * Turned(Turned(Moved(Matrix4(1), rump), p.yaw + p.wag, kY), p.roll, kZ);
        tail = Turned(tail, p.tail - glm::half_pi<float>(), kX);
        head = Turned(Turned(Moved(root, neck), p.yaw * 0.4f + p.turn, kY), p.tilt, kZ);
        head = glm::scale(Turned(head, p.nod + kPetFaceTilt, kX), Vector3(look.head));
    }

    PetPosture posture;
    Matrix4 root, body, head, tail;
    Vector3 neck, chest, shoulders[4];  // below `root`
};

// Paints one pet. Every function adds parts of one kind below the joint they hang on.
class PetPainter {
    using enum PetLook::Marks;

public:
    PetPainter(const PetLook& look, const PetSkeleton& joints, float clock, Model& into)
        : look(look), joints(joints), clock(clock), m(into) {}

    void Paint() {
        for (int paw = 0; paw < 4; paw++) Leg(paw);
        m.at = joints.body;
        Body();
        if (look.clothes == PetLook::Clothes::Cape) Cape();
        m.at = joints.tail;
        Tail();
        m.at = joints.head;
        Head();
        for (int side = 0; side < 2; side++) Eye(Side(side)), Ear(Side(side));
        m.at = joints.head;
        WornOnHead();
        if (p.foam > 0.05f) Foam();
        if (p.spray > 0.05f) Spray();
        m.at = Matrix4(1);
    }

private:
    const PetLook& look;
    const PetSkeleton& joints;
    const float clock;
    Model& m;

    const PetPosture& p = joints.posture;
    const bool isCat = look.IsCat(), hasPaleBelly = look.marks != Curls && look.marks != Mask;
    const Color coat = Dirty(look.coat), patch = Dirty(look.patch), points = Dirty(look.points);

    Color Dirty(Color clean) const { return Mix(clean, kMud, 0.4f * look.dirt); }

    // From the shoulder to the paw, however far that is.
    void Leg(int paw) {
        bool isFront = paw < 2, inCast = paw == 1 && look.illness == PetLook::Illness::Cast;
        Vector3 from = joints.shoulders[paw], to = p.paws[paw] + Vector3(0, 0.045f, 0);
        float length = glm::distance(from, to);
        m.at = joints.root * Hanging(from, to);
        float width = (isFront ? 0.115f : 0.135f) * (inCast ? 1.4f : 1);
        m.Ball({0, -length / 2, 0}, {width, length + 0.09f, width}, inCast ? kPlaster : coat, width / 2);
        if (!isFront && hasPaleBelly) return;
        float wide = look.marks == Curls ? 0.19f : 0.135f;
        m.at = Moved(joints.root, to);
        m.Ball({0, 0, 0.015f}, {wide, wide * 0.75f, wide * 1.15f}, Dirty(look.paws));
    }

    void Body() {
        float w = look.girth, l = look.length;
        m.Ball({0, 0, 0}, {0.31f * w, 0.28f, 0.50f * l}, coat, 0.14f);
        if (hasPaleBelly) m.Ball({0, -0.03f, 0.07f * l}, {0.27f * w, 0.25f, 0.41f * l}, patch, 0.12f);
        if (look.isPregnant) m.Ball({0, -0.04f, -0.03f * l}, {0.47f * w, 0.34f, 0.42f * l}, coat);
        if (look.illness == PetLook::Illness::Cone)
            m.Ball({0, 0.01f, -0.10f * l}, {0.335f * w, 0.30f, 0.13f}, kPlaster, 0.06f);
        if (look.marks == Spots || look.dirt > 0.3f) {
            Color color = look.dirt > 0.3f ? kMud : points;
            m.Ball({0.07f * w, 0.095f, 0.09f * l}, {0.15f, 0.11f, 0.15f}, color);
            m.Ball({-0.08f * w, 0.09f, -0.04f * l}, {0.12f, 0.11f, 0.14f}, color);
            m.Ball({0.06f * w, 0.09f, -0.16f * l}, {0.13f, 0.11f, 0.12f}, color);
        } else if (look.marks == Ruff) {
            m.Ball({0, 0.05f, 0.15f * l}, {0.42f, 0.37f, 0.28f}, patch);
        }
        // A collar, wherever the head goes; and the neck, when the head is down at a plate.
        m.at = joints.root * Hanging(joints.chest, joints.neck + Vector3(0, 0.10f, 0));
        m.Cylinder({0, -0.05f, 0}, 0.15f, 0.055f, look.collar, 0.027f);
        if (p.head.y < -0.07f) m.Ball({0, -0.05f, 0}, {0.285f, 0.25f, 0.285f}, coat);
    }

    void Cape() {
        m.at = joints.body;
        Below neck(m, {0, 0.15f, 0.17f * look.length}, -0.05f + 0.07f * std::sin(clock * 7), kX);
        m.Box({0, 0.015f, -0.22f * look.length}, {0.38f, 0.035f, 0.44f * look.length}, kRed, 0.017f);
    }

    void Tail() {
        switch (look.tail) {
            case PetLook::Tail::Stub:
                m.Ball({0, 0.03f, 0}, {0.15f, 0.15f, 0.14f}, patch);
                break;
            case PetLook::Tail::Whip:
                m.Ball({0, 0.13f, 0}, {0.07f, 0.36f, 0.07f}, coat, 0.035f);
                break;
            case PetLook::Tail::Pompom:
                m.Ball({0, 0.08f, 0}, {0.055f, 0.20f, 0.055f}, coat, 0.027f);
                m.Ball({0, 0.21f, 0}, Vector3(0.17f), points);
                break;
            case PetLook::Tail::Plume:
                m.Ball({0, 0.17f, 0}, {0.19f, 0.42f, 0.19f}, points);
                break;
            case PetLook::Tail::Long: {
                m.Ball({0, 0.11f, 0}, {0.085f, 0.30f, 0.085f}, look.marks == Mask ? points : coat, 0.042f);
                Below middle(m, {0, 0.22f, 0}, 0.7f * p.curl, kX);
                m.Ball({0, 0.08f, 0}, {0.09f, 0.24f, 0.09f}, points, 0.045f);
                break;
            }
        }
    }

    void Head() {
        m.Ball({0, 0.12f, 0.02f}, {0.46f, 0.38f, 0.39f}, coat, 0.18f);
        Color muzzle = look.marks == Mask ? points : patch;
        if (isCat) {
            if (look.marks == Mask)
                m.Ball({0, 0.085f, 0.18f}, {0.25f, 0.18f, 0.12f}, muzzle);
            else
                m.Ball({0, 0.065f, 0.185f}, {0.19f, 0.13f, 0.11f}, muzzle);
            m.Ball({0, 0.093f, 0.235f}, {0.052f, 0.038f, 0.04f}, look.marks == Mask ? kNose : kPink, 9,
                   {0.8f});
        } else {
            float reach = 0.10f * look.muzzle;
            m.Ball({0, 0.05f, 0.185f}, {0.22f, 0.15f, 0.10f + 2 * reach}, muzzle);
            m.Ball({0, 0.095f, 0.195f + reach}, {0.085f, 0.062f, 0.06f}, kNose, 9, {0.8f});
            if (p.tongue > 0.1f)
                m.Ball({0, -0.035f, 0.17f + reach}, {0.075f, 0.12f * p.tongue, 0.05f}, kTongue, 9, {0.5f});
        }
        if (look.dirt > 0.3f) {
            m.Ball({-0.09f, 0.27f, 0.08f}, {0.17f, 0.10f, 0.18f}, kMud);
            m.Ball({0.18f, 0.06f, 0.11f}, {0.12f, 0.14f, 0.14f}, kMud);
        }
        switch (look.marks) {
            case Blaze:
                m.Ball({0, 0.20f, 0.13f}, {0.085f, 0.25f, 0.19f}, patch);
                break;
            case Curls:
                m.Ball({0, 0.31f, 0}, {0.35f, 0.24f, 0.32f}, points);
                break;
            case Ruff:
                m.Ball({0, 0.06f, 0.05f}, {0.56f, 0.24f, 0.30f}, patch);
                break;
            default:
                break;
        }
    }

    void Eye(float side) {
        float open = glm::max(p.eyes, 0.15f);
        bool isLight = look.eyes != kEyes;
        if (p.worry > 0.3f) {
            Below brow(m, {side * 0.10f, 0.235f, 0.19f}, -side * 0.55f * p.worry, kZ);
            m.Box({0, 0, 0}, {0.10f, 0.03f, 0.05f}, Mix(look.coat, kEyes, 0.65f), 0.015f, {0});
        }
        Below eye(m, {side * 0.115f, 0.14f, 0.20f}, side * 0.28f, kY);  // as round as the head
        if (open < 0.3f) {
            Below lid(m, {0, -0.01f, 0.008f}, -side * 0.22f, kZ);
            m.Ball({0, 0, 0}, {0.11f, 0.025f, 0.05f}, Mix(look.coat, kEyes, 0.9f));
            return;
        }
        m.Ball({0, 0, 0}, {0.10f, 0.135f * open, 0.055f}, look.eyes, 9, {1});
        if (isLight)
            m.Ball({0, 0, 0.014f}, {0.055f, 0.11f * open, 0.04f}, kEyes, 9, {1});
        else
            m.Ball({0.018f, 0.028f * open, 0.02f}, {0.036f, 0.042f, 0.025f}, kWhite, 9, {0, 1});
    }

    void Ear(float side) {
        float back = glm::max(-p.ears, 0.0f), up = glm::clamp(p.ears, 0.0f, 1.0f);
        if (look.ears == PetLook::Ears::Pricked) {
            float tall = isCat ? 0.19f : 0.27f, wide = isCat ? 0.17f : 0.19f;
            Below root(m, {side * 0.135f, 0.26f, 0.01f}, 0.12f - 0.9f * back, kX);
            Below lean(m, {}, -side * (0.28f - 0.12f * up + 0.35f * back), kZ);
            m.Box({0, tall * 0.32f, 0}, {wide, tall, 0.075f}, look.marks == Mask ? points : coat, 0.036f,
                  {0.1f, 0, 0.25f});
            if (look.marks != Mask && look.marks != Ruff)
                m.Box({0, tall * 0.28f, 0.025f}, {wide * 0.55f, tall * 0.7f, 0.05f}, kPink, 0.024f,
                      {0.1f, 0, 0.25f});
        } else {
            bool isCurly = look.ears == PetLook::Ears::Curly;
            Below root(m, {side * (isCurly ? 0.22f : 0.21f), 0.23f, -0.01f},
                       side * (0.18f + 0.6f * up + 0.1f * back), kZ);
            Vector3 size = isCurly ? Vector3(0.17f, 0.28f, 0.22f) : Vector3(0.085f, 0.28f, 0.18f);
            m.Ball({0, -0.10f, 0}, size, points);
        }
    }

    void WornOnHead() {
        if (look.illness == PetLook::Illness::Cone) {
            Below neck(m, {0, 0.07f, 0.02f}, 1.3f, kX);
            m.Cylinder({0, -0.03f, 0}, 0.23f, 0.15f, 0xDDF1FF_rgb, 0.02f, {0.7f, 0, 1.45f});
        } else if (look.illness == PetLook::Illness::IceBag) {
            float top = look.marks == Curls ? 0.43f : 0.335f;
            m.Ball({0, top, 0.03f}, {0.28f, 0.14f, 0.25f}, kIce, 9, {0.7f});
            m.Cylinder({0, top + 0.08f, 0.03f}, 0.055f, 0.05f, kWhite, 0.02f);
        }
        if (look.clothes == PetLook::Clothes::Bow) {
            for (int side = 0; side < 2; side++)
                m.Ball({Side(side) * 0.095f, 0.34f, 0.06f}, {0.17f, 0.14f, 0.09f}, kMagenta);
            m.Ball({0, 0.34f, 0.075f}, Vector3(0.075f), kWhite);
        } else if (look.clothes == PetLook::Clothes::PartyHat) {
            m.Cylinder({0, 0.42f, 0}, 0.11f, 0.24f, kYellow, 0.03f, {0.2f, 0, 0.2f});
            m.Ball({0, 0.55f, 0}, Vector3(0.085f), kCoral);
        }
    }

    // Heaps that grow and shrink under the hands that rub them.
    void Foam() {
        constexpr Vector3 kHeaps[] = {{0.07f, 0.12f, 0.02f},  {-0.08f, 0.12f, -0.08f},
                                      {0.05f, 0.12f, -0.18f}, {-0.16f, 0.02f, -0.03f},
                                      {0.16f, 0, -0.09f},     {0, -0.04f, 0.22f}};
        auto heap = [&](Vector3 place, float size) {
            size *= p.foam * (1 + 0.15f * std::sin(clock * 6 + place.x * 30));
            m.Ball(place, {size, size * 0.85f, size}, kFoam, 9, {0.8f, 0.25f});
        };
        m.at = joints.body;
        for (Vector3 place : kHeaps) heap(place, 0.22f);
        m.at = joints.head;
        heap({0.02f, 0.33f, 0}, 0.27f), heap({-0.07f, 0.41f, 0.03f}, 0.16f),
            heap({0.17f, 0.26f, 0.06f}, 0.15f);
    }

    void Spray() {
        m.at = joints.root;
        for (int i = 0; i < 8; i++) {
            float flown = std::fmod(clock * 2.3f + float(i) * 0.381f, 1.0f), round = float(i) * 2.4f;
            Vector3 away{std::cos(round), 0, std::sin(round)};
            away *= 0.2f + 0.6f * flown;
            away.y = 0.03f + (1 - flown) * (p.body.y + 0.1f + 0.9f * flown);
            m.Ball(away, Vector3(0.075f * p.spray * (1 - 0.6f * flown)), kWater, 9, {1, 0.2f});
        }
    }
};
}  // namespace

void DrawPet(const PetLook& look, const PetMotion& motion, const Matrix4& place, Model& into) {
    PetPainter(look, PetSkeleton(look, motion, place), motion.clock + motion.variety, into).Paint();
}

PetPlaces PlacesOf(const PetLook& look, const PetMotion& motion, const Matrix4& place) {
    PetSkeleton s(look, motion, place);
    return {.mouth = Moved(s.head, {0, 0.02f, 0.22f + 0.08f * look.muzzle}),
            .overHead = Moved(s.head, {0, 0.62f, 0}),
            .collar = s.root * Vector4(s.neck + Vector3(0, 0.02f, -0.04f), 1)};
}
