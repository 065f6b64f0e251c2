// Vectors, rotations and colours. The world is left-handed: x right, y up, z away from the camera.
#pragma once
#define GLM_FORCE_LEFT_HANDED
#define GLM_ENABLE_EXPERIMENTAL
#include <cstdint>
#include <glm/glm.hpp>
#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtc/quaternion.hpp>

using Vector2 = glm::vec2;
using Vector3 = glm::vec3;
using Vector4 = glm::vec4;
using Quaternion = glm::quat;
using Matrix4 = glm::mat4;

inline constexpr Vector3 kUp{0, 1, 0};
inline constexpr Vector3 kForward{0, 0, 1};

// A colour as a designer writes it (sRGB), each share 0 to 1.
struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    static constexpr Color Hex(uint32_t rgb, float alpha = 1) {
        return {float(rgb >> 16 & 255) / 255, float(rgb >> 8 & 255) / 255, float(rgb & 255) / 255, alpha};
    }
    bool operator==(const Color&) const = default;
};

inline Color Mix(const Color& from, const Color& to, float share) {
    auto mix = [share](float a, float b) { return a + (b - a) * share; };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

// Degrees, turned about z, then x, then y.
Quaternion FromEuler(Vector3 degrees);
Vector3 ToEuler(Quaternion rotation);
// Looks along `direction`; a zero vector leaves no direction and gives no rotation.
Quaternion LookAlong(Vector3 direction, Vector3 up = kUp);

// Two places count as one below a hundred-thousandth of a unit.
inline bool SamePlace(Vector3 a, Vector3 b) { return glm::dot(a - b, a - b) < 1e-10f; }
inline Vector3 Flat(Vector3 v) { return {v.x, 0, v.z}; }
