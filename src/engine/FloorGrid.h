// The floor in small squares, and ways across it.
#pragma once
#include <array>
#include <cstdint>
#include <vector>

#include "engine/UprightShape.h"

class FloorGrid {
public:
    static constexpr int kSide = 256;     // squares a side, around the middle of the scene
    static constexpr float kCell = 0.4f;  // metres
    static constexpr float kWalkerRadius = 0.25f;

    FloorGrid();

    // ---- Questions
    static int CellAt(Vector2 point);
    static Vector2 Middle(int cell);
    bool IsFree(int cell) const { return walls[size_t(cell)] == 0; }
    bool IsLineFree(Vector2 from, Vector2 to) const;
    // All squares of a region can be reached from each other. A blocked one has region 0.
    int RegionOf(int cell);
    // The nearest free square within the radius, of that region if one is given; -1: there is none.
    int FindFree(Vector2 near, float radius, int region = 0);
    // The shortest way as squares, both ends included. Both have to be in one region.
    void FindWay(int from, int to, std::vector<int>& way);

    // ---- Changes
    // True if a square was blocked or freed by it.
    bool Add(const UprightShape& wall) { return Change(wall, 1); }
    bool Remove(const UprightShape& wall) { return Change(wall, -1); }

private:
    struct Node {
        uint32_t search = 0;  // which search saw it last
        uint32_t cost = 0;
        int8_t direction = 0;  // that led here
        bool isDone = false;
    };
    bool Change(const UprightShape& wall, int by);
    void FindRegions();
    void Expand(int cell, int goal);
    void Open(int cell, int direction, uint32_t cost, int goal);
    bool CanStep(int cell, int direction) const;
    template <class Matches>
    int FindNear(Vector2 near, float radius, Matches&& matches) const;

    std::vector<uint8_t> walls;     // how many walls block a square
    std::vector<uint16_t> regions;  // 0: blocked
    std::vector<uint16_t> sameAs;   // while regions are found: which numbers turned out to be one
    bool areRegionsKnown = false;

    std::vector<Node> nodes;
    std::array<std::vector<int>, 16> open;  // by estimated length; the estimate never grows by more than 14
    uint32_t search = 0;
};
