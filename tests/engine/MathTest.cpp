#include <doctest/doctest.h>

#include "engine/Math.h"

TEST_CASE("angles survive the way through a rotation") {
    Vector3 cases[] = {{0, 0, 0}, {10, 20, 30}, {54.764f, 0, 0}, {300, 190, 45}, {0, 270, 180}};
    for (Vector3 degrees : cases) {
        CAPTURE(degrees.x);
        Quaternion there = FromEuler(degrees), back = FromEuler(ToEuler(there));
        CHECK(std::abs(glm::dot(there, back)) == doctest::Approx(1).epsilon(1e-4));
    }
}

TEST_CASE("looking along a direction turns forward to it") {
    Vector3 right = LookAlong({1, 0, 0}) * kForward;
    CHECK(right.x == doctest::Approx(1));
    CHECK((FromEuler({0, 90, 0}) * kForward).x == doctest::Approx(1));
}
