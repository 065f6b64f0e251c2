#include "engine/Navigation.h"

#include <algorithm>

#include "engine/Clock.h"
#include "engine/NavAgent.h"
#include "engine/Physics.h"

Navigation& Navigation::Get() {
    static Navigation navigation;
    return navigation;
}

void Navigation::Forget() { *this = Navigation(); }

// ---- The floor

namespace {
// High or flat things are in nobody's way.
bool IsInTheWay(const UprightShape& wall) { return wall.bounds.low.y < 1.5f && wall.bounds.high.y > 0.2f; }
}  // namespace

void Navigation::Block(const UprightShape& wall) {
    if (IsInTheWay(wall) && grid.Add(wall)) NoteChange(wall);
}

void Navigation::Unblock(const UprightShape& wall) {
    if (IsInTheWay(wall) && grid.Remove(wall)) NoteChange(wall);
}

void Navigation::NoteChange(const UprightShape& wall) {
    version++;
    if (!hasChanged) changed = wall.bounds;
    changed.low = glm::min(changed.low, wall.bounds.low);
    changed.high = glm::max(changed.high, wall.bounds.high);
    hasChanged = true;
}

std::optional<Vector3> Navigation::NearestFloor(Vector3 point, float radius) {
    Physics::Get().AdmitNew();
    if (grid.IsFree(FloorGrid::CellAt(OnFloor(point)))) return Flat(point);
    int cell = grid.FindFree(OnFloor(point), radius);
    if (cell < 0) return {};
    Vector2 middle = FloorGrid::Middle(cell);
    return Vector3(middle.x, 0, middle.y);
}

// ---- Ways

void Navigation::FindWay(Vector3 fromPoint, Vector3 toPoint, Way& way) {
    Physics::Get().AdmitNew();
    Vector2 from = OnFloor(fromPoint), to = OnFloor(toPoint);
    constexpr size_t kUsualCorners = 16;
    way.corners.reserve(kUsualCorners);
    way.corners.clear();
    way.isComplete = true;
    if (grid.IsLineFree(from, to)) {
        way.corners.push_back(to);
        return;
    }
    int start = FindStart(from, to);
    if (start < 0) {  // walled in on all sides: better through the wall than never
        way.corners.push_back(to);
        return;
    }
    End end = FindEnd(to, grid.RegionOf(start));
    way.isComplete = end.isReached;
    if (start != FloorGrid::CellAt(from)) way.corners.push_back(FloorGrid::Middle(start));
    FindCorners(start, end.cell);
    for (size_t i = 1; i + 1 < corners.size(); i++) way.corners.push_back(FloorGrid::Middle(corners[i]));
    if (!end.isExact) way.corners.push_back(FloorGrid::Middle(end.cell));
    if (end.isReached) way.corners.push_back(to);
}

// People in a bed or at a desk get up on the side where the way goes on.
int Navigation::FindStart(Vector2 from, Vector2 to) {
    constexpr float kGetUp = 1.5f, kAnywhere = 20;
    int start = FloorGrid::CellAt(from);
    if (grid.IsFree(start)) return start;
    int target = grid.RegionOf(FloorGrid::CellAt(to));
    int beside = target ? grid.FindFree(from, kGetUp, target) : -1;
    return beside >= 0 ? beside : grid.FindFree(from, kAnywhere);
}

// A place in or close to furniture is reached by a last step from the free floor beside it. What lies in
// another region, behind a closed door, can't be reached.
Navigation::End Navigation::FindEnd(Vector2 to, int region) {
    constexpr float kLastStep = 1.2f, kSlack = 0.4f, kAnywhere = 1e9f;  // also for who is sent off the map
    int cell = FloorGrid::CellAt(to);
    if (grid.RegionOf(cell) == region) return {cell, true, true};
    int nearest = grid.FindFree(to, kAnywhere, region);
    if (grid.IsFree(cell)) return {nearest, false, false};
    float distance = glm::distance(FloorGrid::Middle(nearest), to);
    float toAnyFloor = glm::distance(FloorGrid::Middle(grid.FindFree(to, kAnywhere)), to);
    return {nearest, false, distance <= kLastStep && distance <= toAnyFloor + kSlack};
}

void Navigation::FindCorners(int from, int to) {
    constexpr int kBits = 11;  // 2048 ways are remembered
    if (knownWays.empty()) knownWays.resize(1u << kBits);
    uint32_t spread = uint32_t(from) * 2654435761u ^ uint32_t(to) * 2246822519u;
    KnownWay& known = knownWays[spread >> (32 - kBits)];
    if (known.from == from && known.to == to && known.version == version) {
        corners.assign(known.corners.begin(), known.corners.begin() + known.count);
        return;
    }
    grid.FindWay(from, to, squares);
    PullTight();
    if (corners.size() > known.corners.size()) return;
    known.from = uint16_t(from), known.to = uint16_t(to), known.version = version;
    known.count = uint16_t(corners.size());
    std::copy(corners.begin(), corners.end(), known.corners.begin());
}

// Like a string along the squares, pulled until it touches only the corners.
void Navigation::PullTight() {
    corners.assign(1, squares.front());
    for (size_t i = 1; i < squares.size(); i++)
        if (!grid.IsLineFree(FloorGrid::Middle(corners.back()), FloorGrid::Middle(squares[i])))
            corners.push_back(squares[i - 1]);
    corners.push_back(squares.back());
}

// ---- Walkers

void Navigation::MoveAgents() {
    if (hasChanged) {
        hasChanged = false;
        for (NavAgent* agent : agents) agent->HeedChange(changed);
    }
    auto seconds = float(Clock::Get().FrameSeconds());
    for (NavAgent* agent : agents) agent->Walk(seconds);
}
