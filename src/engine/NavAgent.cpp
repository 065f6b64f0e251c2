#include "engine/NavAgent.h"

#include <algorithm>
#include <cmath>

#include "engine/Log.h"

void NavAgent::OnShown() { Navigation::Get().agents.push_back(this); }

void NavAgent::OnHidden() {
    std::erase(Navigation::Get().agents, this);
    Stop();
}

void NavAgent::Stop() {
    isWalking = false;
    remaining = pace = 0;
}

void NavAgent::SetDestination(Vector3 newDestination) {
    constexpr float kSamePlace = 0.01f, kNews = 3;  // a chase may ask in every frame
    if (isWalking && newDestination == destination && Object().Position() == lastPosition) return;
    destination = newDestination;
    if (glm::distance(OnFloor(destination), OnFloor(Object().Position())) < kSamePlace) {
        way.isComplete = true;
        return Stop();
    }
    if (!ShiftEnd()) FindWay();
    if (way.isComplete || glm::distance(destination, complained) < kNews) return;
    complained = destination;
    if (!isExploring)
        Log::Warning("{}: no way to {:.1f}, {:.1f}", Object().Name(), destination.x, destination.z);
}

void NavAgent::FindWay() {
    lastPosition = Object().Position();
    Navigation::Get().FindWay(lastPosition, destination, way);
    next = 0;
    shifts = 0;
    Measure();
    isWalking = remaining > 0;
}

// A follower sets a new destination in every frame. The way behind the last corner changes then,
// and only now and then all of it.
bool NavAgent::ShiftEnd() {
    constexpr int kMostShifts = 30;
    if (!isWalking || !way.isComplete || way.corners.size() < next + 2 || shifts++ == kMostShifts)
        return false;
    if (Object().Position() != lastPosition) return false;
    Vector2 lastCorner = way.corners[way.corners.size() - 2], end = OnFloor(destination);
    if (!Navigation::Get().grid.IsLineFree(lastCorner, end)) return false;
    way.corners.back() = end;
    Measure();
    return true;
}

void NavAgent::Measure() {
    remaining = 0;
    Vector2 at = OnFloor(lastPosition);
    for (size_t i = next; i < way.corners.size(); at = way.corners[i++])
        remaining += glm::distance(at, way.corners[i]);
}

// A wall that came or went beside the rest of the way: perhaps another one is better now.
void NavAgent::HeedChange(const Bounds& changed) {
    if (!isWalking) return;
    Vector2 low = OnFloor(changed.low) - 1.0f, high = OnFloor(changed.high) + 1.0f;
    Vector2 at = OnFloor(Object().Position());
    bool isConcerned = !way.isComplete;
    for (size_t i = next; i < way.corners.size() && !isConcerned; at = way.corners[i++]) {
        Vector2 from = glm::min(at, way.corners[i]), to = glm::max(at, way.corners[i]);
        isConcerned = from.x < high.x && low.x < to.x && from.y < high.y && low.y < to.y;
    }
    if (isConcerned) FindWay();
}

void NavAgent::Walk(float seconds) {
    if (!isWalking) return;
    if (Object().Position() != lastPosition) FindWay();  // somebody else moved it
    if (remaining <= stoppingDistance) return Stop();
    // Slows down in time to stand still at the end, but always gets there.
    constexpr float kCreep = 0.3f;
    float braking = std::sqrt(2 * acceleration * (remaining - stoppingDistance)) + kCreep;
    pace = std::min({pace + acceleration * seconds, speed, braking});

    Vector3 position = Object().Position();
    Vector2 at = OnFloor(position), before = at;
    float left = pace * seconds;
    while (next < way.corners.size()) {
        Vector2 ahead = way.corners[next] - at;
        float distance = glm::length(ahead);
        if (distance > left) {
            at += ahead * (left / distance);
            remaining -= left;
            break;
        }
        at = way.corners[next++];
        left -= distance, remaining -= distance;
    }
    bool hasArrived = next == way.corners.size();
    float sink = std::min(1.0f, 10 * seconds);  // from a bed down to the floor
    Object().SetPosition({at.x, position.y * (1 - sink), at.y});
    lastPosition = Object().Position();
    Turn(at - before, seconds);
    if (hasArrived) Stop();
}

void NavAgent::Turn(Vector2 towards, float seconds) {
    Vector2 facing = OnFloor(Object().Forward());
    float cross = facing.y * towards.x - facing.x * towards.y, dot = glm::dot(facing, towards);
    constexpr float kStraightEnough = 0.01f, kTurnSpeed = 540;  // degrees a second
    if (dot > 0 && std::abs(cross) < kStraightEnough * dot) return;
    if (towards == Vector2(0)) return;
    float most = glm::radians(kTurnSpeed) * seconds;
    float turn = std::clamp(std::atan2(cross, dot), -most, most);
    Object().SetRotation(glm::angleAxis(std::atan2(facing.x, facing.y) + turn, kUp));
}
