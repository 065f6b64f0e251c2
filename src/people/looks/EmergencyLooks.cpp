#include "people/looks/EmergencyLooks.h"

#include "people/PeopleProps.h"
#include "people/looks/Wardrobe.h"

static constexpr Color kRescueRed = 0xEE4F55_rgb;

namespace Looks {
namespace {
using namespace Wardrobe;

constexpr FigureLook Cleaner(FigureLook::Hat hat, Color hatColor, uint32_t extras) {
    return {.hair = Short,
            .hairColor = kDark,
            .hat = hat,
            .hatColor = hatColor,
            .top = Overalls,
            .topColor = kWhite,
            .trim = kRescueRed,
            .legsColor = kWhite,
            .shoes = kRescueRed,
            .extras = extras,
            .girth = 1.06f};
}
// clang-format off: a row a person
constexpr FigureLook emergencyHelpers[] = {
    Cleaner(Cap, kRescueRed, 0),
    Cleaner(Helmet, kRescueRed, Backpack | Badge),
    Cleaner(Helmet, kGold, Backpack | Badge | Cape | Sunglasses),
};
// clang-format on
}  // namespace

constinit const Table kEmergencyHelpers = emergencyHelpers;
// clang-format off
constinit const FigureLook kValet{.skin = kTan, .hair = Short, .hairColor = kBlack, .hat = Cap,
    .hatColor = kRescueRed, .top = Suit, .topColor = kRescueRed, .trim = kGold, .legsColor = kInk,
    .shoes = kInk, .extras = Moustache};
// clang-format on
}  // namespace Looks

// ---- Stretchers

namespace PeopleProps {
namespace {
using namespace People;

void Toadstool(Model& m) {
    m.Cylinder({0, 0.1f, 0}, 0.1f, 0.2f, kCream, 0.04f);
    m.Ball({0, 0.24f, 0}, {0.5f, 0.32f, 0.5f}, kRescueRed, 9, {0.6f});
    for (Vector3 spot :
         {Vector3(0.12f, 0.36f, 0.08f), {-0.1f, 0.37f, 0}, {0.04f, 0.34f, 0.16f}, {0.02f, 0.38f, -0.1f}})
        m.Ball(spot, {0.12f, 0.07f, 0.12f}, kWhite);
    m.Ball({-0.2f, 0.28f, 0.13f}, {0.2f, 0.22f, 0.2f}, kCream);  // the bite
}

void Burger(Model& m) {
    m.Ball({0, 0.07f, 0}, {0.44f, 0.13f, 0.44f}, 0xE0A35A_rgb, 0.06f)
        .Box({0, 0.14f, 0}, {0.45f, 0.07f, 0.45f}, 0x8A5A3C_rgb, 0.03f);
    m.Box({0, 0.18f, 0}, {0.46f, 0.04f, 0.46f}, kYellow, 0.015f)
        .Ball({0, 0.21f, 0}, {0.48f, 0.06f, 0.48f}, kGreen, 0.03f);
    m.Ball({0, 0.3f, 0}, {0.44f, 0.22f, 0.44f}, 0xE8AE66_rgb, 0.1f, {0.5f});
    for (float x : {-0.1f, 0.08f}) m.Ball({x, 0.41f, x}, {0.06f, 0.03f, 0.04f}, kCream);
}

void Firework(Model& m) {
    m.at = glm::rotate(glm::translate(m.at, {0, 0.16f, 0}), 1.1f, Vector3(0, 0, 1));
    m.Cylinder({0, 0, 0}, 0.11f, 0.34f, kBlue, 0.03f, {0.5f})
        .Cylinder({0, 0, 0}, 0.115f, 0.08f, kWhite, 0.02f);
    m.Cylinder({0, 0.24f, 0}, 0.13f, 0.18f, kRescueRed, 0.02f, {0.5f, 0, 0.15f})
        .Cylinder({0, -0.3f, 0}, 0.02f, 0.36f, kWood, 0.01f);
    m.Ball({0, -0.18f, 0}, {0.2f, 0.14f, 0.2f}, kInk);
    m.at = Matrix4(1);
}
}  // namespace

Model EmergencyStretcher(int kind) {
    Model m;
    m.Box({0, 0.44f, 0}, {0.78f, 0.08f, 1.86f}, kYellow, 0.03f, {0.5f});
    m.Box({0, 0.54f, 0}, {0.8f, 0.15f, 1.84f}, kWhite, 0.07f);
    m.Box({0, 0.65f, -0.66f}, {0.56f, 0.12f, 0.36f}, kCream, 0.055f);
    for (float z : {-0.12f, 0.42f}) {  // straps: they drive fast
        m.Box({0, 0.58f, z}, {0.84f, 0.14f, 0.12f}, kRescueRed, 0.05f);
        m.Box({0.3f, 0.66f, z}, {0.1f, 0.04f, 0.13f}, kGold, 0.02f, {0.6f});
    }
    m.Box({0, 0.16f, 0}, {0.5f, 0.06f, 1.4f}, kYellow, 0.03f);
    for (float z : {-0.55f, 0.55f}) m.Box({0, 0.3f, z}, {0.08f, 0.3f, 0.08f}, 0xC9D6E6_rgb, 0.03f);
    for (float x : {-0.32f, 0.32f})
        for (float z : {-0.68f, 0.68f}) {
            m.at = glm::rotate(glm::translate(Matrix4(1), {x, 0.1f, z}), glm::half_pi<float>(),
                               Vector3(0, 0, 1));
            m.Cylinder({0, 0, 0}, 0.1f, 0.07f, kInk, 0.02f).Cylinder({0, 0, 0}, 0.06f, 0.1f, kWhite, 0.02f);
            m.at = Matrix4(1);
        }
    m.Box({0, 0.74f, -0.98f}, {0.64f, 0.05f, 0.05f}, kRescueRed, 0.025f);
    for (float x : {-0.29f, 0.29f}) m.Box({x, 0.62f, -0.93f}, {0.04f, 0.26f, 0.06f}, 0xC9D6E6_rgb, 0.02f);

    Model cause;
    constexpr void (*kCauses[])(Model&) = {Toadstool, Burger, Firework};
    kCauses[kind](cause);
    return m.Add(cause, {0.12f, 0.6f, 0.74f});
}

std::shared_ptr<const Model> StretcherFor(int emergency) {
    static const auto share = [](Model model) { return std::make_shared<const Model>(std::move(model)); };
    static const std::shared_ptr<const Model> usual = share(Stretcher()),
                                              byKind[] = {share(EmergencyStretcher(0)),
                                                          share(EmergencyStretcher(1)),
                                                          share(EmergencyStretcher(2))};
    return emergency < 0 ? usual : byKind[emergency];
}

Model ValetLight() {
    Model light;
    light.Cylinder({0, 0.03f, 0}, 0.05f, 0.16f, kInk, 0.02f);
    return light.Cylinder({0, 0.33f, 0}, 0.085f, 0.46f, 0xFFA04A_rgb, 0.06f, {0, 1, 0.85f});
}
}  // namespace PeopleProps
