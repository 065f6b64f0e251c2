#include "engine/UprightShape.h"

#include <algorithm>
#include <cmath>

UprightShape UprightShape::Round(Vector3 center, float radius, float halfHeight) {
    UprightShape shape;
    shape.center = center, shape.radius = radius, shape.halfHeight = halfHeight;
    Vector3 reach(radius, halfHeight + radius, radius);
    shape.bounds = {center - reach, center + reach};
    return shape;
}

UprightShape UprightShape::Box(Vector3 center, Quaternion rotation, Vector3 halfSize) {
    glm::mat3 sides = glm::mat3_cast(rotation);
    // The side that lies flattest on the floor says where the box points.
    Vector2 right = OnFloor(sides[0]), ahead = OnFloor(sides[2]);
    Vector2 axis = glm::dot(right, right) >= glm::dot(ahead, ahead) ? right : Vector2(ahead.y, -ahead.x);

    UprightShape shape;
    shape.isRound = false, shape.center = center;
    shape.axis = axis / std::max(glm::length(axis), 1e-6f);
    Vector3 reach{0};
    for (int side = 0; side < 3; side++) {
        Vector2 own = shape.ToOwn(OnFloor(sides[side]));
        shape.half += glm::abs(own) * halfSize[side];
        reach += glm::abs(sides[side]) * halfSize[side];
    }
    shape.halfHeight = reach.y;
    Vector2 wide = glm::abs(shape.axis), along = wide * shape.half.x, across = wide * shape.half.y;
    reach = {along.x + across.y, reach.y, along.y + across.x};
    shape.bounds = {center - reach, center + reach};
    return shape;
}

bool UprightShape::TouchesClosely(const UprightShape& other) const {
    if (!other.isRound) return TouchesBox(other);
    if (!isRound) return other.TouchesBox(*this);
    Vector2 flat = OnFloor(center - other.center);
    float gap = std::max(0.0f, std::abs(center.y - other.center.y) - halfHeight - other.halfHeight);
    float reach = radius + other.radius;
    return glm::dot(flat, flat) + gap * gap <= reach * reach;
}

bool UprightShape::TouchesBox(const UprightShape& box) const {
    if (!isRound) return !IsApartFrom(box) && !box.IsApartFrom(*this);
    Vector2 flat = box.WayFrom(OnFloor(center));
    float gap = std::max(0.0f, std::abs(center.y - box.center.y) - halfHeight - box.halfHeight);
    return glm::dot(flat, flat) + gap * gap <= radius * radius;
}

// Whether one of this box's own sides parts the two footprints.
bool UprightShape::IsApartFrom(const UprightShape& box) const {
    Vector2 way = glm::abs(ToOwn(OnFloor(box.center - center)));
    Vector2 turned = glm::abs(ToOwn(box.axis));
    Vector2 reach(turned.x * box.half.x + turned.y * box.half.y,
                  turned.y * box.half.x + turned.x * box.half.y);
    return way.x > half.x + reach.x || way.y > half.y + reach.y;
}

Vector2 UprightShape::WayFrom(Vector2 point) const {
    Vector2 way = OnFloor(center) - point;
    if (isRound) {
        float distance = glm::length(way);
        return distance <= radius ? Vector2(0) : way * (1 - radius / distance);
    }
    Vector2 own = ToOwn(way);
    return FromOwn(own - glm::clamp(own, -half, half));
}

Vector2 UprightShape::PushOut(Vector2 point, float circleRadius) const {
    Vector2 way = WayFrom(point);
    float distance = glm::length(way);
    if (distance >= circleRadius) return Vector2(0);
    if (distance > 1e-5f) return way * (1 - circleRadius / distance);
    // The middle is inside: out by the nearest side.
    Vector2 from = point - OnFloor(center);
    if (isRound) {
        float inside = glm::length(from);
        Vector2 out = inside > 1e-5f ? from / inside : Vector2(1, 0);
        return out * (radius + circleRadius - inside);
    }
    Vector2 own = ToOwn(from), room = half - glm::abs(own) + circleRadius;
    auto outward = [](float side, float length) { return side < 0 ? -length : length; };
    return room.x < room.y ? FromOwn({outward(own.x, room.x), 0}) : FromOwn({0, outward(own.y, room.y)});
}

std::optional<float> UprightShape::HitBy(Vector3 origin, Vector3 direction) const {
    Vector2 start = ToOwn(OnFloor(origin - center)), ahead = ToOwn(OnFloor(direction));
    Vector3 from(start.x, origin.y - center.y, start.y), along(ahead.x, direction.y, ahead.y);
    if (isRound) {
        // The nearest point of the upright middle line, found in two rounds; exact for spheres.
        float distance = glm::dot(-from, along);
        for (int round = 0; round < 2; round++) {
            float height = std::clamp(from.y + along.y * distance, -halfHeight, halfHeight);
            distance = glm::dot(Vector3(0, height, 0) - from, along);
        }
        distance = std::max(distance, 0.0f);
        Vector3 near = from + along * distance;
        near.y -= std::clamp(near.y, -halfHeight, halfHeight);
        float left = radius * radius - glm::dot(near, near);
        if (left < 0) return {};
        return std::max(0.0f, distance - std::sqrt(left));
    }
    Vector3 size(half.x, halfHeight, half.y);
    float enter = 0, leave = 1e9f;
    for (int side = 0; side < 3; side++) {
        if (std::abs(along[side]) < 1e-7f) {
            if (std::abs(from[side]) > size[side]) return {};
            continue;
        }
        float one = (-size[side] - from[side]) / along[side], two = (size[side] - from[side]) / along[side];
        enter = std::max(enter, std::min(one, two)), leave = std::min(leave, std::max(one, two));
    }
    if (enter > leave) return {};
    return enter;
}
