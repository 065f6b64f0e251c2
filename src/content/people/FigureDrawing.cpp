#include "content/people/FigureDrawing.h"

#include <cmath>
#include <glm/gtc/matrix_inverse.hpp>

namespace {
constexpr float kHips = 0.40f, kShoulders = 0.80f, kNeck = 0.86f, kShoulderWidth = 0.24f;
constexpr float kFaceTilt = -0.22f;  // up to the camera
constexpr float kArmReach = 0.62f;   // arms stretch a little rather than miss
constexpr Color kEyes = 0x2E2A44_rgb, kWhite = 0xF7FAFF_rgb, kSteel = 0xC9D6E6_rgb, kDark = 0x4B5876_rgb;
constexpr Color kGold = 0xFFC93C_rgb, kCoral = 0xFF8D7E_rgb, kPlaster = 0xFFFDF6_rgb, kWood = 0xC98F5A_rgb;
constexpr Color kGreyHair = 0xD5D9E3_rgb, kLips = 0xA5484F_rgb;
constexpr Color kTeal = 0x3DB8B0_rgb, kMintMask = 0x9FE3DC_rgb;

Matrix4 Moved(const Matrix4& by, Vector3 offset) { return glm::translate(by, offset); }
Matrix4 Turned(const Matrix4& by, float angle, Vector3 axis) {
    return angle == 0 ? by : glm::rotate(by, angle, axis);
}
constexpr Vector3 kX{1, 0, 0}, kY{0, 1, 0}, kZ{0, 0, 1};

// The joints of one figure at one moment.
struct Skeleton {
    Matrix4 hips, torso, head;
    Vector3 hands[2];  // seen from the torso
    Posture posture;
};

float Side(int side) { return side ? 1.0f : -1.0f; }
Vector3 Shoulder(int side, float girth) {
    return {Side(side) * kShoulderWidth * (0.5f + 0.5f * girth), kShoulders - kHips, 0};
}

Skeleton Stand(const FigureLook& look, const FigureMotion& motion, const Matrix4& place) {
    Skeleton s;
    Posture& p = s.posture = motion.Now();
    Matrix4 root = glm::scale(place, Vector3(look.height));
    // Seats and beds have their height whoever sits there.
    if (motion.shownPose >= Pose::Sit) p.hips.y = (p.hips.y + kHips) / look.height - kHips;
    s.hips = Turned(Moved(root, Vector3(0, kHips, 0) + p.hips), p.fall, kX);
    s.torso = Turned(Turned(Turned(s.hips, p.lean, kX), -p.sway, kZ), p.twist, kY);

    Matrix4 neck = Moved(s.torso, {0, kNeck - kHips, 0});
    if (motion.look.weight > 0) {
        Vector3 to = glm::affineInverse(neck) * Vector4(motion.look.point, 1);
        float turn = glm::clamp(std::atan2(to.x, to.z), -1.2f, 1.2f);
        float nod = glm::clamp(-std::atan2(to.y - 0.3f, glm::length(Vector2(to.x, to.z))), -0.5f, 0.6f);
        p.turn = glm::mix(p.turn, turn, motion.look.weight);
        p.nod = glm::mix(p.nod, nod, motion.look.weight);
    }
    s.head = Turned(Turned(Turned(neck, p.turn, kY), -p.tilt, kZ), p.nod + kFaceTilt, kX);

    for (int side = 0; side < 2; side++) {
        Vector3 shoulder = Shoulder(side, look.girth), hand = p.hands[side];
        if (!side && look.Has(FigureLook::ArmCast)) hand = {-0.17f, -0.20f, 0.27f};
        hand.x *= Side(side);
        if (const HandReach& reach = motion.reach[side]; reach.weight > 0) {
            Vector3 to = Vector3(glm::affineInverse(s.torso) * Vector4(reach.point, 1)) - shoulder;
            float length = glm::length(to);
            if (length > kArmReach) to *= kArmReach / length;
            hand = glm::mix(hand, to, reach.weight);
        }
        s.hands[side] = shoulder + hand;
    }
    return s;
}

// Paints one figure. Every function adds parts of one kind below the joint they hang on.
class Painter {
public:
    Painter(const FigureLook& look, const Skeleton& joints, Model& into)
        : look(look), joints(joints), m(into) {}

    void Paint() {
        for (int side = 0; side < 2; side++) Leg(side), Arm(side);
        m.at = joints.torso;
        Torso();
        Curves();
        if (look.extras) WornOnTorso();
        m.at = joints.head;
        Face();
        Complexion();
        if (look.extras) WornOnFace();
        HairStyle();
        if (look.hat != FigureLook::Hat::None) Headwear();
        m.at = Matrix4(1);
    }

private:
    const FigureLook& look;
    const Skeleton& joints;
    Model& m;

    const FigureLook::Body& body = look.body;
    const Color skin = SkinOf(look), hair = Mix(look.hairColor, kGreyHair, body.grey);
    // Arms and legs without clothes. Some have so much hair on them that they come to lose it.
    const Color limb = Mix(skin, hair, 0.7f * body.fluff);

    static Color SkinOf(const FigureLook& look) {
        const FigureLook::Body& body = look.body;
        Color skin = Mix(look.skin, 0xB8703C_rgb, 0.7f * body.tan);
        return Mix(Mix(skin, 0x8FCB6B_rgb, 0.75f * body.poison), 0x5B4A48_rgb, 0.75f * body.burn);
    }

    void Leg(int side) {
        bool cast = side && look.Has(FigureLook::LegCast);
        bool bare = look.legs != FigureLook::Legs::Trousers;
        m.at = Turned(Turned(Moved(joints.hips, {Side(side) * 0.115f * look.girth, 0, 0}),
                             -joints.posture.legs[side], kX),
                      Side(side) * joints.posture.spread, kZ);
        m.Ball({0, -0.14f, 0}, {0.17f, 0.36f, 0.18f}, cast ? kPlaster : bare ? limb : look.legsColor, 0.085f);
        if (look.legs == FigureLook::Legs::Shorts)
            m.Ball({0, -0.05f, 0}, {0.21f, 0.22f, 0.22f}, look.legsColor, 0.09f);
        if (cast)
            m.Ball({0, -0.27f, 0.03f}, {0.24f, 0.25f, 0.30f}, kPlaster, 0.1f);
        else
            m.Box({0, -0.33f, 0.04f}, {0.18f, 0.13f, 0.28f}, look.shoes, 0.065f);
    }

    void Arm(int side) {
        using enum FigureLook::Top;
        Vector3 from = Shoulder(side, look.girth), to = joints.hands[side], along = to - from;
        float length = glm::length(along);
        Vector3 down = length > 0.01f ? along / length : Vector3(0, -1, 0);
        // Turns the capsule's own down to where the hand is.
        Vector3 side_ = glm::normalize(glm::cross(down, std::abs(down.z) > 0.9f ? kY : kZ));
        Matrix4 turned(Vector4(side_, 0), Vector4(-down, 0), Vector4(glm::cross(side_, -down), 0),
                       Vector4(from, 1));
        m.at = joints.torso * turned;
        bool cast = !side && look.Has(FigureLook::ArmCast);
        bool shortSleeve = look.top == Shirt || look.top == Scrubs || look.top == Gown || look.top == Dress ||
                           look.top == Vest || look.top == Overalls;
        Color sleeve = look.top == Vest || look.top == Overalls ? look.trim : look.topColor;
        if (cast) {
            m.Ball({0, -length * 0.55f, 0}, {0.20f, length * 0.95f, 0.20f}, kPlaster, 0.1f);
        } else if (shortSleeve) {
            m.Ball({0, -length * 0.5f, 0}, {0.125f, length + 0.06f, 0.125f}, limb, 0.06f);
            m.Ball({0, -0.08f, 0}, {0.165f, 0.23f, 0.165f}, sleeve, 0.08f);
        } else {
            m.Ball({0, -length * 0.46f, 0}, {0.15f, length + 0.04f, 0.15f}, sleeve, 0.075f);
        }
        m.Ball({0, -length, 0}, {0.14f, 0.14f, 0.14f}, skin, 0.07f);
        if (side && look.Has(FigureLook::Crutch | FigureLook::Cane)) Stick();
        if (side && look.Has(FigureLook::Handbag)) {
            m.at = Moved(joints.torso, to);
            m.Box({0.03f, -0.14f, 0}, {0.10f, 0.17f, 0.25f}, look.trim, 0.045f, {0.4f, 0, 0.8f});
        }
    }

    void Stick() {
        bool crutch = look.Has(FigureLook::Crutch);
        m.at = Moved(joints.torso, joints.hands[1] + Vector3(0.08f, 0, 0.02f));
        float top = crutch ? 0.30f : 0.04f, foot = -(joints.hands[1].y + kHips) + 0.03f;
        m.Cylinder({0, (top + foot) / 2, 0}, 0.025f, top - foot, crutch ? kSteel : kWood, 0.02f);
        m.Box({0, top, 0}, {0.06f, 0.06f, 0.2f}, crutch ? kTeal : kWood, 0.03f);
    }

    // Cylinders that widen downwards make the outline: coat, gown and dress differ from afar.
    void Torso() {
        using enum FigureLook::Top;
        float g = look.girth;
        float foot = 0, slope = 0, widest = 0;  // of the last trunk
        auto trunk = [&](float low, float high, float radius, float taper, Color color) {
            m.Cylinder({0, (low + high) / 2 - kHips, 0}, radius * g, high - low, color, 0.13f,
                       {0.05f, 0, taper});
            foot = low, widest = radius * g, slope = widest * (1 - taper) / (high - low);
        };
        // A tie, a bib, an open coat: they lie on the trunk, which narrows upwards.
        auto front = [&](float y, Vector2 size, Color color, float taper = 1) {
            m.at = Turned(Moved(joints.torso, {0, y - kHips, widest - slope * (y - foot)}), -std::atan(slope),
                          kX);
            m.Box({0, 0, 0}, {size, 0.05f}, color, 0.022f, {0.05f, 0, taper});
            m.at = joints.torso;
        };
        switch (look.top) {
            case Shirt:
                trunk(0.34f, 0.90f, 0.265f, 0.74f, look.topColor);
                break;
            case Scrubs:
                trunk(0.32f, 0.90f, 0.27f, 0.74f, look.topColor);
                front(0.77f, {0.07f, 0.15f}, look.trim, 1.9f);
                break;
            case Coat:
                trunk(0.24f, 0.90f, 0.295f, 0.66f, look.topColor);
                front(0.61f, {0.13f, 0.40f}, look.trim);
                break;
            case Gown:
                trunk(0.20f, 0.90f, 0.31f, 0.62f, look.topColor);
                m.Cylinder({0, 0.235f - kHips, 0}, 0.32f * g, 0.07f, look.trim, 0.03f);
                break;
            case Dress:
                trunk(0.44f, 0.90f, 0.25f, 0.76f, look.topColor);
                m.Cylinder({0, 0.36f - kHips, 0}, 0.36f * g, 0.32f, look.topColor, 0.10f, {0.05f, 0, 0.62f});
                m.Cylinder({0, 0.54f - kHips, 0}, 0.25f * g, 0.07f, look.trim, 0.03f);
                break;
            case Suit:
                trunk(0.32f, 0.90f, 0.275f, 0.76f, look.topColor);
                front(0.72f, {0.11f, 0.30f}, kWhite, 1.9f);
                widest += 0.014f;
                front(0.70f, {0.065f, 0.24f}, look.trim);
                break;
            case Vest:
                trunk(0.34f, 0.90f, 0.275f, 0.76f, look.topColor);
                m.Cylinder({0, 0.58f - kHips, 0}, 0.265f * g, 0.07f, kWhite, 0.03f, {0.5f, 0.25f, 0.97f});
                break;
            case Overalls:
                trunk(0.52f, 0.90f, 0.25f, 0.76f, look.trim);
                trunk(0.33f, 0.62f, 0.275f, 0.92f, look.topColor);
                front(0.66f, {0.25f, 0.18f}, look.topColor);
                break;
            case Robe:
                trunk(0.24f, 0.90f, 0.29f, 0.70f, look.topColor);
                m.Cylinder({0, 0.54f - kHips, 0}, 0.275f * g, 0.08f, look.trim, 0.03f);
                break;
        }
        if (look.legs == FigureLook::Legs::Skirt && look.top != Dress)
            m.Cylinder({0, 0.35f - kHips, 0}, 0.31f * g, 0.24f, look.legsColor, 0.08f, {0.05f, 0, 0.76f});
    }

    // What grows or shrinks below the clothes.
    void Curves() {
        if (float w = body.belly; w > 0.05f)
            m.Ball({0, 0.17f, 0.05f + 0.12f * w}, Vector3(0.44f, 0.42f, 0.42f) * (0.7f + 0.3f * w),
                   look.topColor);
        if (float w = body.behind; w > 0.05f) {
            Color cloth = look.top == FigureLook::Top::Dress ? look.topColor : look.legsColor;
            for (int side = 0; side < 2; side++)
                m.Ball({Side(side) * (0.07f + 0.07f * w), 0.04f, -0.13f - 0.07f * w},
                       Vector3(0.22f + 0.16f * w), cloth);
        }
        if (float w = body.bust; w > 0.05f)
            for (int side = 0; side < 2; side++)
                m.Ball({Side(side) * 0.09f, 0.28f, 0.10f + 0.09f * w}, Vector3(0.12f + 0.08f * w),
                       look.topColor);
    }

    void WornOnTorso() {
        auto has = [&](uint32_t extra) { return look.Has(extra); };
        float g = look.girth;
        if (has(FigureLook::Stethoscope)) {
            m.Cylinder({0, 0.455f, 0.01f}, 0.20f, 0.05f, kDark, 0.025f);
            m.Box({0.09f, 0.33f, 0.225f * g}, {0.03f, 0.24f, 0.03f}, kDark, 0.015f);
            m.Ball({0.09f, 0.20f, 0.255f * g}, {0.09f, 0.09f, 0.05f}, kSteel);
        }
        if (has(FigureLook::Badge))
            m.Box({-0.11f, 0.30f, 0.225f * g}, {0.09f, 0.11f, 0.04f}, look.trim, 0.02f);
        if (has(FigureLook::Necklace)) m.Cylinder({0, 0.44f, 0.02f}, 0.20f, 0.05f, kGold, 0.025f, {0.9f});
        if (has(FigureLook::ArmCast)) {
            // The sling: a strap from the neck and a cloth around the arm.
            m.at = Turned(Turned(Moved(joints.torso, {0.03f, 0.36f, 0.20f}), -0.25f, kX), -0.55f, kZ);
            m.Box({0, 0, 0}, {0.045f, 0.26f, 0.04f}, kTeal, 0.018f);
            m.at = joints.torso;
            m.Ball({-0.12f, 0.25f, 0.22f}, {0.25f, 0.19f, 0.22f}, kTeal, 0.08f);
            m.at = joints.torso;
        }
        if (has(FigureLook::Backpack)) {
            m.Box({0, 0.27f, -0.28f}, {0.36f, 0.40f, 0.20f}, look.trim, 0.09f);
            m.Box({0, 0.20f, -0.39f}, {0.22f, 0.18f, 0.08f}, look.legsColor, 0.04f);
        }
        if (has(FigureLook::Cape)) {
            float flutter = 0.22f + 0.10f * std::abs(joints.posture.legs[0]);
            m.at = Turned(Moved(joints.torso, {0, 0.47f, -0.17f}), flutter, kX);
            m.Box({0, -0.30f, -0.03f}, {0.62f, 0.62f, 0.06f}, look.trim, 0.03f, {0.1f, 0, 0.62f});
            m.at = joints.torso;
        }
        if (has(FigureLook::Wings)) {
            for (int side = 0; side < 2; side++) {
                m.at =
                    Turned(Moved(joints.torso, {Side(side) * 0.24f, 0.36f, -0.24f}), Side(side) * -0.7f, kZ);
                m.Ball({0, 0.08f, 0}, {0.22f, 0.52f, 0.09f}, kWhite, 9, {0.1f, 0.2f});
                m.Ball({Side(side) * 0.09f, -0.03f, 0}, {0.18f, 0.34f, 0.08f}, kWhite, 9, {0.1f, 0.2f});
            }
            m.at = joints.torso;
        }
    }

    void Face() {
        m.Ball({0, 0.28f, 0.01f}, {0.62f, 0.56f, 0.58f}, skin, 0.26f);
        float open = glm::max(joints.posture.eyes, 0.16f);
        bool masked = look.Has(FigureLook::Mask);
        for (int side = 0; side < 2; side++) {
            float x = Side(side);
            if (!look.Has(FigureLook::Sunglasses))
                m.Ball({x * 0.125f, 0.25f, 0.292f}, {0.085f, 0.13f * open, 0.05f}, kEyes, 0.06f, {1});
            if (!masked)
                m.Ball({x * 0.185f, 0.16f, 0.215f}, {0.115f, 0.075f, 0.07f}, Mix(skin, 0xFF7F7F_rgb, 0.4f), 9,
                       {0});
        }
        if (masked || body.lips > 0.05f || look.Has(FigureLook::Beard)) return;
        if (joints.posture.smile > 0.5f && !look.IsIll()) {
            // A disc that leans out of the face: only its lower half shows, and that is a smile.
            m.at = Turned(Moved(joints.head, {0, 0.165f, 0.272f}), 1.62f, kX);
            m.Cylinder({0, 0, 0}, 0.055f, 0.02f, kLips, 0.006f, {0});
            m.at = joints.head;
        } else {
            m.Ball({0, 0.135f, 0.262f}, {0.06f, 0.055f, 0.04f}, kLips, 9, {0});
        }
    }

    void Complexion() {
        if (float w = body.lips; w > 0.05f)
            m.Ball({0, 0.13f, 0.29f}, Vector3(0.19f, 0.10f, 0.09f) * (0.5f + 0.5f * w), 0xE8476A_rgb, 9,
                   {0.8f});
        if (float w = body.rash; w > 0.05f) {
            constexpr Vector3 spots[] = {{-0.22f, 0.33f, 0.24f},
                                         {0.05f, 0.35f, 0.285f},
                                         {0.24f, 0.26f, 0.235f},
                                         {-0.10f, 0.09f, 0.265f},
                                         {0.14f, 0.08f, 0.26f}};
            for (Vector3 spot : spots) m.Ball(spot, {0.075f * w, 0.075f * w, 0.05f}, 0xF0565B_rgb);
        }
        for (int side = 0; side < 2; side++) {
            if (float w = body.grey; w > 0.5f)
                m.Box({Side(side) * 0.13f, 0.355f, 0.27f}, {0.13f, 0.035f * w, 0.05f}, hair, 0.017f);
            if (float w = body.wrinkles; w > 0.05f)
                m.Box({Side(side) * 0.13f, 0.165f, 0.285f}, {0.11f * w, 0.02f * w, 0.03f},
                      Mix(skin, kEyes, 0.35f), 0.01f);
        }
    }

    void WornOnFace() {
        auto has = [&](uint32_t extra) { return look.Has(extra); };
        if (has(FigureLook::Mask)) m.Ball({0, 0.12f, 0.17f}, {0.50f, 0.25f, 0.32f}, kMintMask, 0.12f);
        if (has(FigureLook::Beard)) {
            m.Ball({0, 0.06f, 0.12f}, {0.57f, 0.24f, 0.40f}, hair, 0.12f);
            m.Ball({0, 0.125f, 0.305f}, {0.12f, 0.04f, 0.05f}, Mix(skin, 0x8A2E3F_rgb, 0.6f));
        }
        if (has(FigureLook::Moustache)) m.Ball({0, 0.165f, 0.30f}, {0.22f, 0.07f, 0.07f}, hair);
        if (has(FigureLook::Glasses | FigureLook::Sunglasses)) {
            bool dark = has(FigureLook::Sunglasses);
            for (int side = 0; side < 2; side++) {
                if (dark) {
                    m.Box({Side(side) * 0.13f, 0.25f, 0.305f}, {0.20f, 0.15f, 0.05f}, kEyes, 0.05f, {1});
                    continue;
                }
                // Rim and lens lie behind the eye: nothing here is see-through.
                m.at = Turned(Moved(joints.head, {Side(side) * 0.13f, 0.25f, 0.275f}), 1.5708f, kX);
                m.Cylinder({0, 0, 0}, 0.112f, 0.05f, kDark, 0.015f);
                m.Cylinder({0, 0.007f, 0}, 0.088f, 0.05f, Mix(skin, kWhite, 0.6f), 0.01f, {0.6f});
            }
            m.at = joints.head;
            m.Box({0, 0.265f, 0.30f}, {0.12f, 0.03f, 0.04f}, dark ? kEyes : kDark, 0.015f);
        }
        if (has(FigureLook::Lashes))
            for (int side = 0; side < 2; side++) {
                m.at =
                    Turned(Moved(joints.head, {Side(side) * 0.172f, 0.292f, 0.272f}), Side(side) * 0.45f, kZ);
                m.Box({0, 0, 0}, {0.05f, 0.022f, 0.04f}, kEyes, 0.011f);
            }
        m.at = joints.head;
        if (has(FigureLook::ToothPack)) {
            // A cloth around the head and a swollen cheek.
            m.at = Turned(Moved(joints.head, {0, 0.30f, 0.04f}), 1.5708f, kX);
            m.Cylinder({0, 0, 0}, 0.385f, 0.15f, kPlaster, 0.05f);
            m.Ball({0.10f, 0, -0.40f}, {0.15f, 0.13f, 0.12f}, kPlaster);
            m.at = joints.head;
            m.Ball({0.21f, 0.13f, 0.20f}, {0.22f, 0.21f, 0.20f}, Mix(skin, kCoral, 0.5f));
        }
        if (has(FigureLook::Thermometer)) {
            m.at = Turned(Moved(joints.head, {0.04f, 0.13f, 0.30f}), 1.1f, kX);
            m.Cylinder({0.03f, 0.09f, 0}, 0.02f, 0.20f, kWhite, 0.02f, {0.8f});
            m.Ball({0.03f, 0.20f, 0}, {0.055f, 0.055f, 0.055f}, 0xF0565B_rgb);
            m.at = joints.head;
        }
        if (has(FigureLook::Tears))
            for (int side = 0; side < 2; side++)
                m.Ball({Side(side) * 0.15f, 0.14f, 0.30f}, {0.07f, 0.13f, 0.05f}, 0x6DC8FF_rgb, 9, {1, 0.2f});
        if (has(FigureLook::Plaster)) {
            m.at = Turned(Moved(joints.head, {0.19f, 0.36f, 0.27f}), 0.6f, kZ);
            m.Box({0, 0, 0}, {0.16f, 0.06f, 0.05f}, 0xF2C79B_rgb, 0.025f);
            m.at = joints.head;
        }
    }

    bool HidesFringe() const {
        using enum FigureLook::Hat;
        return look.hat != None && look.hat != Halo && look.hat != Bow && look.hat != Headset &&
               look.hat != Goggles && look.hat != Tiara && look.hat != NurseCap && look.hat != Crown &&
               look.hat != Party && look.hat != BunnyEars;
    }

    void HairStyle() {
        using enum FigureLook::Hair;
        if (body.bald >= 1) return;
        Color c = hair;
        // New hair comes out of the skull.
        float grown = 1 - 0.2f * body.bald;
        const Matrix4 head =
            glm::scale(Moved(joints.head, Vector3(0, 0.28f, 0) * (1 - grown)), Vector3(grown));
        m.at = head;
        auto cap = [&](Vector3 size = {0.71f, 0.60f, 0.56f}, float y = 0.36f) {
            m.Ball({0, y, -0.09f}, size, c, 0.3f);
        };
        auto fringe = [&] {
            if (!HidesFringe()) m.Ball({0, 0.52f, 0.10f}, {0.60f, 0.20f, 0.42f}, c, 0.2f);
        };
        auto swept = [&] {
            if (HidesFringe()) return;
            m.Ball({-0.13f, 0.52f, 0.13f}, {0.42f, 0.20f, 0.38f}, c, 0.2f);
            m.Ball({0.17f, 0.50f, 0.11f}, {0.30f, 0.22f, 0.36f}, c, 0.2f);
        };
        switch (look.hair) {
            case Bald:
                break;
            case Short:
                cap(), fringe();
                break;
            case Parted:
                cap(), swept();
                break;
            case Spiky:
                cap();
                if (!HidesFringe())
                    for (int i = 0; i < 4; i++) {
                        m.at = Turned(Moved(head, {-0.21f + 0.14f * i, 0.57f, 0.10f}), 0.35f - 0.25f * i, kZ);
                        m.at = Turned(m.at, 0.35f, kX);
                        m.Ball({0, 0.05f, 0}, {0.20f, 0.30f, 0.26f}, c, 0.1f, {0.1f, 0, 0.35f});
                    }
                m.at = head;
                break;
            case Curly:
                cap();
                if (!HidesFringe())
                    for (int i = 0; i < 5; i++)
                        m.Ball(
                            {-0.25f + 0.125f * i, 0.53f + (i % 2) * 0.05f, 0.13f - 0.03f * std::abs(i - 2)},
                            {0.24f, 0.23f, 0.25f}, c);
                for (int side = 0; side < 2; side++)
                    m.Ball({Side(side) * 0.31f, 0.36f, -0.03f}, {0.2f, 0.3f, 0.3f}, c);
                break;
            case Balding:
                m.Ball({0, 0.27f, -0.10f}, {0.72f, 0.30f, 0.52f}, c, 0.15f);
                break;
            case Bob:
                cap({0.75f, 0.70f, 0.56f}, 0.31f), fringe();
                break;
            case Long:
                cap(), swept();
                m.Ball({0, 0.10f, -0.20f}, {0.66f, 0.72f, 0.26f}, c, 0.13f, {0.1f, 0, 0.9f});
                break;
            case Bun:
                cap(), fringe();
                m.Ball({0, 0.70f, -0.14f}, {0.28f, 0.26f, 0.28f}, c);
                break;
            case Ponytail:
                cap(), swept();
                m.at = Turned(Moved(head, {0, 0.42f, -0.36f}), 0.5f, kX);
                m.Ball({0, -0.16f, -0.02f}, {0.21f, 0.48f, 0.20f}, c, 9);
                m.Ball({0, 0.02f, 0}, {0.14f, 0.10f, 0.14f}, kCoral);
                m.at = head;
                break;
            case Pigtails:
                cap(), fringe();
                for (int side = 0; side < 2; side++) {
                    m.Ball({Side(side) * 0.43f, 0.30f, -0.08f}, {0.23f, 0.36f, 0.23f}, c);
                    m.Ball({Side(side) * 0.35f, 0.42f, -0.08f}, {0.11f, 0.11f, 0.11f}, kCoral);
                }
                break;
            case Afro:
                m.Ball({0, 0.44f, -0.10f}, {0.90f, 0.78f, 0.66f}, c, 0.36f);
                if (!HidesFringe()) m.Ball({0, 0.60f, 0.07f}, {0.68f, 0.30f, 0.46f}, c, 0.2f);
                break;
        }
        m.at = joints.head;
    }

    void Headwear() {
        using enum FigureLook::Hat;
        Color c = look.hatColor;
        auto ring = [&](float y, float radius, float height, Color color) {
            m.Cylinder({0, y, -0.03f}, radius, height, color, 0.03f);
        };
        switch (look.hat) {
            case None:
                break;
            case NurseCap:
                m.Box({0, 0.66f, 0.10f}, {0.40f, 0.15f, 0.24f}, c, 0.05f);
                m.Ball({0, 0.67f, 0.215f}, {0.10f, 0.10f, 0.04f}, kCoral, 9, {0.2f});  // a heart from afar
                break;
            case SurgeonCap:
                m.Ball({0, 0.50f, -0.05f}, {0.78f, 0.46f, 0.72f}, c);
                ring(0.43f, 0.352f, 0.08f, Mix(c, kWhite, 0.5f));
                break;
            case Cap:
                m.Ball({0, 0.51f, -0.03f}, {0.74f, 0.44f, 0.68f}, c, 0.3f);
                m.at = Turned(Moved(joints.head, {0, 0.50f, 0.33f}), -0.25f, kX);
                m.Ball({0, 0, 0}, {0.52f, 0.06f, 0.30f}, Mix(c, kDark, 0.25f));
                m.at = joints.head;
                break;
            case Crown:
                ring(0.68f, 0.21f, 0.12f, kGold);
                for (int i = 0; i < 5; i++) {
                    float angle = 1.2566f * i + 0.3f;
                    m.Ball({0.19f * std::sin(angle), 0.77f, 0.19f * std::cos(angle) - 0.03f},
                           {0.09f, 0.16f, 0.09f}, i % 2 ? kCoral : kGold, 9, {0.8f, 0.1f});
                }
                break;
            case Tiara:
                for (int i = -2; i < 3; i++)
                    m.Ball({0.115f * i, 0.62f - 0.025f * i * i, 0.27f - 0.022f * i * i},
                           {0.13f, i ? 0.12f : 0.24f, 0.08f}, kGold, 9, {0.8f, 0.1f});
                m.Ball({0, 0.62f, 0.31f}, {0.09f, 0.11f, 0.06f}, c, 9, {1, 0.2f});
                break;
            case Chef:
                ring(0.58f, 0.31f, 0.18f, c);
                m.Cylinder({0, 0.77f, -0.03f}, 0.38f, 0.30f, c, 0.15f);
                break;
            case Helmet:
                m.Ball({0, 0.50f, -0.03f}, {0.76f, 0.54f, 0.72f}, c, 9, {0.6f});
                m.Cylinder({0, 0.46f, 0.02f}, 0.43f, 0.06f, c, 0.03f, {0.6f});
                m.Ball({0, 0.56f, -0.03f}, {0.13f, 0.50f, 0.68f}, Mix(c, kWhite, 0.6f), 9, {0.6f});
                break;
            case Space:
                // Open in front: the face is half of the fun.
                m.Ball({0, 0.33f, -0.12f}, {0.92f, 0.88f, 0.70f}, c, 0.4f, {0.7f});
                m.Ball({0, 0.66f, 0.12f}, {0.62f, 0.20f, 0.34f}, 0x7FC8FF_rgb, 0.1f, {1});
                for (int side = 0; side < 2; side++)
                    m.Ball({Side(side) * 0.45f, 0.33f, -0.08f}, {0.12f, 0.26f, 0.26f}, look.trim);
                break;
            case Beret:
                m.Cylinder({0.06f, 0.60f, -0.03f}, 0.41f, 0.18f, c, 0.09f);
                m.Ball({0.06f, 0.71f, -0.03f}, {0.07f, 0.10f, 0.07f}, c);
                break;
            case Straw:
                m.Cylinder({0, 0.50f, -0.03f}, 0.54f, 0.06f, c, 0.03f);
                m.Cylinder({0, 0.62f, -0.03f}, 0.32f, 0.26f, c, 0.12f, {0.1f, 0, 0.85f});
                ring(0.56f, 0.335f, 0.08f, kCoral);
                break;
            case Cowboy:
                m.Ball({0, 0.51f, -0.03f}, {1.12f, 0.12f, 0.92f}, c);
                m.Ball({0, 0.64f, -0.03f}, {0.56f, 0.36f, 0.58f}, c, 0.16f, {0.1f, 0, 0.8f});
                ring(0.57f, 0.315f, 0.07f, kWhite);
                break;
            case TopHat:
                m.Cylinder({0, 0.55f, -0.03f}, 0.44f, 0.06f, c, 0.03f);
                m.Cylinder({0, 0.75f, -0.03f}, 0.28f, 0.42f, c, 0.05f, {0.4f, 0, 1.1f});
                ring(0.62f, 0.29f, 0.09f, look.trim);
                break;
            case Party:
                m.Cylinder({0, 0.82f, -0.03f}, 0.20f, 0.40f, c, 0.04f, {0.2f, 0, 0.15f});
                m.Ball({0, 1.03f, -0.03f}, {0.13f, 0.13f, 0.13f}, kGold);
                break;
            case Halo:
                for (int i = 0; i < 6; i++) {
                    m.at = Turned(Moved(joints.head, {0, 0.86f, -0.03f}), 1.0472f * i, kY);
                    m.Ball({0, 0, 0.23f}, {0.30f, 0.07f, 0.08f}, kGold, 9, {0.5f, 0.5f});
                }
                m.at = joints.head;
                break;
            case BunnyEars:
                for (int side = 0; side < 2; side++) {
                    m.at = Turned(Moved(joints.head, {Side(side) * 0.14f, 0.64f, -0.04f}), Side(side) * -0.2f,
                                  kZ);
                    m.Ball({0, 0.19f, 0}, {0.16f, 0.46f, 0.11f}, c);
                    m.Ball({0, 0.19f, 0.04f}, {0.09f, 0.34f, 0.06f}, 0xFFB3C7_rgb);
                }
                m.at = joints.head;
                break;
            case Towel:
                m.Ball({0, 0.50f, -0.05f}, {0.78f, 0.46f, 0.72f}, c);
                m.Ball({0, 0.74f, -0.10f}, {0.46f, 0.34f, 0.44f}, c);
                ring(0.44f, 0.352f, 0.09f, Mix(c, kWhite, 0.5f));
                break;
            case Bandage:
                ring(0.46f, 0.352f, 0.17f, kPlaster);
                m.Ball({0.15f, 0.46f, 0.28f}, {0.15f, 0.12f, 0.07f}, kCoral);
                break;
            case Bow:
                for (int side = 0; side < 2; side++)
                    m.Ball({0.16f + Side(side) * 0.10f, 0.66f, 0.08f}, {0.19f, 0.18f, 0.12f}, c);
                m.Ball({0.16f, 0.66f, 0.11f}, {0.09f, 0.09f, 0.10f}, Mix(c, kDark, 0.2f));
                break;
            case Headset:
                m.at = Turned(Moved(joints.head, {0, 0.36f, -0.02f}), 1.5708f, kX);
                m.Cylinder({0, 0, 0}, look.hair == FigureLook::Hair::Afro ? 0.51f : 0.385f, 0.08f, c, 0.03f);
                m.at = joints.head;
                for (int side = 0; side < 2; side++)
                    m.Ball({Side(side) * 0.36f, 0.28f, -0.02f}, {0.12f, 0.22f, 0.22f}, kDark, 0.06f);
                m.Box({0.27f, 0.13f, 0.22f}, {0.05f, 0.05f, 0.22f}, kDark, 0.02f);
                break;
            case Pilot:
                m.Cylinder({0, 0.60f, -0.03f}, 0.37f, 0.20f, c, 0.08f, {0.1f, 0, 1.12f});
                ring(0.47f, 0.352f, 0.12f, kDark);
                m.Ball({0, 0.44f, 0.33f}, {0.46f, 0.06f, 0.26f}, kEyes, 0.03f, {0.8f});
                m.Ball({0, 0.60f, 0.35f}, {0.14f, 0.13f, 0.07f}, kGold, 9, {0.8f});
                break;
            case Goggles:
                ring(0.50f, 0.36f, 0.10f, kDark);
                for (int side = 0; side < 2; side++)
                    m.Ball({Side(side) * 0.14f, 0.50f, 0.31f}, {0.25f, 0.21f, 0.13f}, c, 0.08f, {1, 0.35f});
                break;
        }
    }
};
}  // namespace

void DrawFigure(const FigureLook& look, const FigureMotion& motion, const Matrix4& place, Model& into) {
    Painter(look, Stand(look, motion, place), into).Paint();
}

FigurePlaces PlacesOf(const FigureLook& look, const FigureMotion& motion, const Matrix4& place) {
    Skeleton s = Stand(look, motion, place);
    return {.leftHand = Moved(s.torso, s.hands[0]),
            .rightHand = Moved(s.torso, s.hands[1]),
            .carried = Moved(s.torso, (s.hands[0] + s.hands[1]) * 0.5f + Vector3(0, 0.08f, 0.02f)),
            .head = Moved(s.head, {0, 0.75f, 0})};
}
