#include "engine/FloorGrid.h"

#include <algorithm>
#include <cmath>

namespace {
constexpr int kSide = FloorGrid::kSide;
// Eight ways out of a square, clockwise; the even ones are straight.
constexpr int kNeighbour[8] = {1, 1 - kSide, -kSide, -1 - kSide, -1, kSide - 1, kSide, kSide + 1};
constexpr uint32_t kStraight = 5, kDiagonal = 7;  // as long as 1 and 1.4

uint32_t Estimate(int from, int to) {
    int x = std::abs(from % kSide - to % kSide), z = std::abs(from / kSide - to / kSide);
    return kStraight * uint32_t(std::max(x, z)) + (kDiagonal - kStraight) * uint32_t(std::min(x, z));
}
}  // namespace

FloorGrid::FloorGrid() : walls(kSide * kSide), regions(kSide * kSide), nodes(kSide * kSide) {
    for (int i = 0; i < kSide; i++)  // a rim that nobody leaves
        for (int cell : {i, i + kSide * (kSide - 1), i * kSide, i * kSide + kSide - 1})
            walls[size_t(cell)] = 1;
}

int FloorGrid::CellAt(Vector2 point) {
    auto place = [](float at) { return int(std::clamp(at / kCell + kSide / 2, 0.0f, kSide - 1.0f)); };
    return place(point.y) * kSide + place(point.x);
}

Vector2 FloorGrid::Middle(int cell) {
    return (Vector2(cell % kSide, cell / kSide) + 0.5f - float(kSide / 2)) * kCell;
}

bool FloorGrid::Change(const UprightShape& wall, int by) {
    Vector2 reach(kWalkerRadius);
    int low = CellAt(OnFloor(wall.bounds.low) - reach), high = CellAt(OnFloor(wall.bounds.high) + reach);
    bool hasChanged = false;
    for (int z = low / kSide; z <= high / kSide; z++)
        for (int x = low % kSide; x <= high % kSide; x++) {
            int cell = z * kSide + x;
            Vector2 way = wall.WayFrom(Middle(cell));
            if (glm::dot(way, way) >= kWalkerRadius * kWalkerRadius) continue;
            bool wasFree = IsFree(cell);
            walls[size_t(cell)] += uint8_t(by);
            hasChanged |= wasFree != IsFree(cell);
        }
    if (hasChanged) areRegionsKnown = false;
    return hasChanged;
}

// ---- Regions

int FloorGrid::RegionOf(int cell) {
    if (!areRegionsKnown) FindRegions();
    return regions[size_t(cell)];
}

// Row by row: a free square belongs to its neighbour before or above it. Where both differ, two regions turn
// out to be one.
void FloorGrid::FindRegions() {
    areRegionsKnown = true;
    sameAs.assign(1, 0);
    auto find = [this](uint16_t region) {
        while (sameAs[region] != region) region = sameAs[region] = sameAs[sameAs[region]];
        return region;
    };
    for (size_t cell = kSide; cell < walls.size(); cell++) {
        if (walls[cell]) {
            regions[cell] = 0;
            continue;
        }
        uint16_t before = regions[cell - 1], above = regions[cell - kSide];
        uint16_t region = before ? before : above;
        if (!region) sameAs.push_back(region = uint16_t(sameAs.size()));
        if (before && above && before != above) sameAs[find(above)] = find(before);
        regions[cell] = region;
    }
    for (size_t region = 1; region < sameAs.size(); region++) sameAs[region] = find(uint16_t(region));
    for (uint16_t& region : regions) region = sameAs[region];
}

// ---- What is near

template <class Matches>
int FloorGrid::FindNear(Vector2 near, float radius, Matches&& matches) const {
    int middle = CellAt(near), middleX = middle % kSide, middleZ = middle / kSide;
    int best = -1;
    float bestDistance = radius;
    auto consider = [&](int x, int z) {
        if (x < 0 || z < 0 || x >= kSide || z >= kSide || !matches(z * kSide + x)) return;
        float distance = glm::distance(Middle(z * kSide + x), near);
        if (distance < bestDistance) best = z * kSide + x, bestDistance = distance;
    };
    consider(middleX, middleZ);
    for (int ring = 1; float(ring - 1) * kCell < bestDistance && ring < kSide; ring++)
        for (int i = -ring; i < ring; i++) {
            consider(middleX + i, middleZ - ring), consider(middleX + ring, middleZ + i);
            consider(middleX - i, middleZ + ring), consider(middleX - ring, middleZ - i);
        }
    return best;
}

int FloorGrid::FindFree(Vector2 near, float radius, int region) {
    if (!areRegionsKnown) FindRegions();
    return FindNear(near, radius, [&](int cell) {
        int its = regions[size_t(cell)];
        return its != 0 && (region == 0 || its == region);
    });
}

bool FloorGrid::IsLineFree(Vector2 from, Vector2 to) const {
    int cell = CellAt(from), last = CellAt(to);
    if (!IsFree(cell)) return false;
    Vector2 way = to - from, offset = (from - Middle(cell)) / kCell;
    int stepX = way.x > 0 ? 1 : -1, stepZ = way.y > 0 ? kSide : -kSide;
    // How far along the line, from 0 to 1, the next border is crossed, and what one more square adds.
    Vector2 eachAdds = kCell / glm::max(glm::abs(way), Vector2(1e-6f));
    Vector2 next(eachAdds.x * (way.x > 0 ? 0.5f - offset.x : 0.5f + offset.x),
                 eachAdds.y * (way.y > 0 ? 0.5f - offset.y : 0.5f + offset.y));
    int leftX = std::abs(cell % kSide - last % kSide), leftZ = std::abs(cell / kSide - last / kSide);
    while (leftX + leftZ > 0) {
        if (leftZ == 0 || (leftX > 0 && next.x < next.y))
            cell += stepX, next.x += eachAdds.x, leftX--;
        else
            cell += stepZ, next.y += eachAdds.y, leftZ--;
        if (!IsFree(cell)) return false;
    }
    return true;
}

// ---- The shortest way

// Squares are opened in the order of their estimated length. Of many equally short ways only the one that
// goes diagonally first is followed, and it turns only where a wall ends; that saves most of the search.
void FloorGrid::FindWay(int from, int to, std::vector<int>& way) {
    search++;
    for (auto& bucket : open) bucket.clear();
    nodes[size_t(from)] = {search, 0, -1, false};
    uint32_t estimate = Estimate(from, to);
    open[estimate % open.size()].push_back(from);
    for (size_t emptyInARow = 0; emptyInARow < open.size();) {
        auto& bucket = open[estimate % open.size()];
        if (bucket.empty()) {
            estimate++, emptyInARow++;
            continue;
        }
        emptyInARow = 0;
        int cell = bucket.back();
        bucket.pop_back();
        if (cell == to) break;
        Node& node = nodes[size_t(cell)];
        if (node.isDone) continue;
        node.isDone = true;
        Expand(cell, to);
    }
    way.assign(1, to);
    while (way.back() != from) way.push_back(way.back() - kNeighbour[nodes[size_t(way.back())].direction]);
    std::reverse(way.begin(), way.end());
}

bool FloorGrid::CanStep(int cell, int direction) const {
    if (!IsFree(cell + kNeighbour[direction])) return false;
    bool isStraight = direction % 2 == 0;  // a diagonal step must not cut a corner
    return isStraight ||
           (IsFree(cell + kNeighbour[direction - 1]) && IsFree(cell + kNeighbour[(direction + 1) % 8]));
}

void FloorGrid::Expand(int cell, int goal) {
    const Node& node = nodes[size_t(cell)];
    uint32_t cost = node.cost;
    int ahead = node.direction;
    auto open = [&](int direction) {
        direction &= 7;
        if (CanStep(cell, direction))
            Open(cell + kNeighbour[direction], direction, cost + (direction % 2 ? kDiagonal : kStraight),
                 goal);
    };
    if (ahead < 0) {
        for (int direction = 0; direction < 8; direction++) open(direction);
        return;
    }
    open(ahead);
    if (ahead % 2) {
        open(ahead - 1), open(ahead + 1);
        return;
    }
    for (int side : {2, 6}) {
        int beside = kNeighbour[(ahead + side) & 7];
        if (IsFree(cell + beside - kNeighbour[ahead]) || !IsFree(cell + beside)) continue;
        open(ahead + side), open(ahead + (side == 2 ? 1 : 7));
    }
}

void FloorGrid::Open(int cell, int direction, uint32_t cost, int goal) {
    Node& node = nodes[size_t(cell)];
    if (node.search == search && (node.isDone || node.cost <= cost)) return;
    node = {search, cost, int8_t(direction), false};
    open[(cost + Estimate(cell, goal)) % open.size()].push_back(cell);
}
