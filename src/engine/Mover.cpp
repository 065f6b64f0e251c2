#include "engine/Mover.h"

#include <algorithm>
#include <cmath>

#include "engine/Clock.h"
#include "engine/Physics.h"

void Mover::Move(Vector3 velocity) {
    if (!IsActive()) return;
    auto seconds = float(Clock::Get().FrameSeconds());
    Vector3 position = Slide(Object().Position(), Flat(velocity) * seconds);
    Fall(position, seconds);
    Object().SetPosition(position);
}

// In steps shorter than the body, so that no wall is too thin for a fast runner.
Vector3 Mover::Slide(Vector3 position, Vector3 way) const {
    int steps = std::max(1, int(std::ceil(glm::length(way) / (radius * 0.8f))));
    for (int step = 0; step < steps; step++) {
        position += way / float(steps);
        position =
            Physics::Get().PushOutOfWalls(position, radius, position.y + stepHeight, position.y + height);
    }
    return position;
}

void Mover::Fall(Vector3& position, float seconds) {
    constexpr float kGravity = 9.81f, kBelowGround = -0.05f;
    fallSpeed += kGravity * seconds;
    float floor = Physics::Get().FloorBelow(position, position.y + stepHeight);
    float height = position.y - fallSpeed * seconds;
    // Below the ground a body falls on: the game puts the player back.
    bool isOnFloor = height <= floor && position.y > kBelowGround;
    position.y = isOnFloor ? floor : height;
    if (isOnFloor) fallSpeed = 0;
}
