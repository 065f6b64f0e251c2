#include "people/PeopleProps.h"

#include "people/Palette.h"

namespace PeopleProps {
namespace {
using namespace People;

// A wheel that rolls along z.
void Wheel(Model& m, Vector3 center, float radius, float width) {
    m.at = glm::rotate(glm::translate(Matrix4(1), center), glm::half_pi<float>(), Vector3(0, 0, 1));
    m.Cylinder({0, 0, 0}, radius, width, kRubber, 0.02f);
    m.Cylinder({0, 0, 0}, radius * 0.65f, width + 0.03f, kWhite, 0.02f);
    m.at = Matrix4(1);
}
}  // namespace

Model Stretcher() {
    Model m;
    m.Box({0, 0.44f, 0}, {0.72f, 0.07f, 1.72f}, kSteel, 0.03f);
    m.Box({0, 0.54f, 0}, {0.76f, 0.15f, 1.78f}, kWhite, 0.07f);
    m.Box({0, 0.60f, 0.36f}, {0.80f, 0.06f, 0.92f}, kTeal, 0.03f);
    m.Box({0, 0.65f, -0.64f}, {0.52f, 0.11f, 0.34f}, kCream, 0.05f);
    m.Box({0, 0.16f, 0}, {0.46f, 0.06f, 1.34f}, kSteel, 0.03f);
    for (float z : {-0.55f, 0.55f}) m.Box({0, 0.30f, z}, {0.08f, 0.30f, 0.08f}, kSteel, 0.03f);
    for (float x : {-0.30f, 0.30f})
        for (float z : {-0.66f, 0.66f}) Wheel(m, {x, 0.09f, z}, 0.09f, 0.06f);
    m.Box({0, 0.74f, -0.98f}, {0.64f, 0.05f, 0.05f}, kTeal, 0.025f);
    for (float x : {-0.29f, 0.29f}) m.Box({x, 0.62f, -0.93f}, {0.04f, 0.26f, 0.06f}, kSteel, 0.02f);
    return m;
}

Model PetStretcher() {
    constexpr Color kCushion = 0xFFB066_rgb;
    Model m;
    m.Box({0, 0.40f, 0}, {0.62f, 0.07f, 0.84f}, kSteel, 0.03f);
    m.Box({0, 0.49f, 0}, {0.68f, 0.13f, 0.90f}, kWhite, 0.06f);
    m.Box({0, 0.55f, 0}, {0.58f, 0.05f, 0.80f}, kCushion, 0.025f);
    m.Box({0, 0.16f, 0}, {0.40f, 0.06f, 0.62f}, kSteel, 0.03f);
    for (float x : {-0.25f, 0.25f})
        for (float z : {-0.32f, 0.32f}) {
            m.Box({x * 0.7f, 0.28f, z * 0.8f}, {0.06f, 0.28f, 0.06f}, kSteel, 0.025f);
            Wheel(m, {x, 0.08f, z}, 0.08f, 0.05f);
        }
    m.Box({0, 0.74f, -0.50f}, {0.60f, 0.05f, 0.05f}, kCushion, 0.025f);
    for (float x : {-0.27f, 0.27f}) m.Box({x, 0.60f, -0.46f}, {0.04f, 0.28f, 0.06f}, kSteel, 0.02f);
    return m;
}

Model StretcherLid() {
    Model m;
    m.Box({0.42f, 0.36f, 0}, {0.86f, 0.72f, 1.16f}, 0xDDF6FF_rgb, 0.16f, {0.6f, 0.2f, 1});
    return m;
}

Model Wheelchair() {
    Model m;
    m.Box({0, 0.38f, 0.02f}, {0.54f, 0.10f, 0.50f}, kTeal, 0.045f);
    m.Box({0, 0.66f, -0.25f}, {0.54f, 0.52f, 0.09f}, kTeal, 0.045f);
    for (float x : {-0.33f, 0.33f}) {
        Wheel(m, {x * 0.8f, 0.08f, 0.34f}, 0.08f, 0.05f);
        m.Box({x * 0.92f, 0.58f, 0.02f}, {0.07f, 0.06f, 0.42f}, kInk, 0.03f);
        m.Box({x * 0.80f, 0.88f, -0.36f}, {0.05f, 0.05f, 0.20f}, kInk, 0.025f);
    }
    // The frame runs from the seat down to the small wheels and the foot rest.
    for (float x : {-0.26f, 0.26f}) {
        m.Box({x, 0.24f, 0.29f}, {0.045f, 0.34f, 0.05f}, kSteel, 0.02f);
        m.Box({x * 0.7f, 0.14f, 0.36f}, {0.04f, 0.05f, 0.20f}, kSteel, 0.02f);
    }
    m.Box({0, 0.12f, 0.43f}, {0.42f, 0.04f, 0.18f}, kSteel, 0.02f);
    return m;
}

Model WheelchairWheel() {
    Model m;
    Wheel(m, {}, kWheelRadius, 0.06f);
    m.Box({0, 0, 0}, {0.11f, 0.36f, 0.06f}, kTeal, 0.02f);
    return m.Box({0, 0, 0}, {0.11f, 0.06f, 0.36f}, kTeal, 0.02f);
}
}  // namespace PeopleProps
