// The room that a collider takes in the world. Everything stands upright: a box turns about the vertical
// only, and a tilted one counts with the room it takes.
#pragma once
#include <optional>

#include "engine/Bounds.h"

struct UprightShape {
    bool isRound = true;  // a sphere or an upright capsule; else a box
    Vector3 center{0};
    float halfHeight = 0;  // of a capsule only the straight part
    float radius = 0;      // round ones
    Vector2 half{0};       // a box, along `axis` and across it
    Vector2 axis{1, 0};    // where a box's x side points on the floor
    Bounds bounds;

    static UprightShape Round(Vector3 center, float radius, float halfHeight = 0);
    static UprightShape Box(Vector3 center, Quaternion rotation, Vector3 halfSize);

    bool Touches(const UprightShape& other) const {
        return bounds.Overlap(other.bounds) && TouchesClosely(other);
    }
    // The way from a point of the floor to the nearest point of the footprint; zero inside.
    Vector2 WayFrom(Vector2 point) const;
    // The shortest way that frees a circle of the floor from the footprint; zero if it is free.
    Vector2 PushOut(Vector2 point, float circleRadius) const;
    // How far along the ray it is hit; `direction` has length 1.
    std::optional<float> HitBy(Vector3 origin, Vector3 direction) const;

private:
    Vector2 ToOwn(Vector2 way) const { return {glm::dot(way, axis), way.y * axis.x - way.x * axis.y}; }
    Vector2 FromOwn(Vector2 way) const { return axis * way.x + Vector2(-axis.y, axis.x) * way.y; }
    bool TouchesClosely(const UprightShape& other) const;
    bool TouchesBox(const UprightShape& box) const;
    bool IsApartFrom(const UprightShape& box) const;
};

inline Vector2 OnFloor(Vector3 point) { return {point.x, point.z}; }
