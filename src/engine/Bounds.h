// The room that something takes, as a box along the axes of the world.
#pragma once
#include "engine/Math.h"

struct Bounds {
    Vector3 low{1e9f}, high{-1e9f};  // empty: it grows with what is added

    bool IsEmpty() const { return low.x > high.x; }
    void Add(Vector3 point) { low = glm::min(low, point), high = glm::max(high, point); }
    void Add(const Bounds& other) { low = glm::min(low, other.low), high = glm::max(high, other.high); }
    Vector3 Center() const { return (low + high) * 0.5f; }
    Vector3 Size() const { return high - low; }
    bool Overlap(const Bounds& other) const {
        return low.x <= other.high.x && other.low.x <= high.x && low.z <= other.high.z &&
               other.low.z <= high.z && low.y <= other.high.y && other.low.y <= high.y;
    }
};
