// Knows who stands in which square of the floor, so that neighbours are found without asking everybody.
#pragma once
#include <algorithm>
#include <array>
#include <cstdint>
#include <vector>

#include "engine/UprightShape.h"

class FloorIndex {
public:
    FloorIndex() { heads.fill(-1); }

    void Enter(int who, const Bounds& bounds) {
        Range range = RangeOf(bounds);
        for (int z = range.lowZ; z <= range.highZ; z++)
            for (int x = range.lowX; x <= range.highX; x++) Push(heads[size_t(z * kSide + x)], who);
    }
    void Leave(int who, const Bounds& bounds) {  // the bounds it entered with
        Range range = RangeOf(bounds);
        for (int z = range.lowZ; z <= range.highZ; z++)
            for (int x = range.lowX; x <= range.highX; x++) Take(heads[size_t(z * kSide + x)], who);
    }
    // A wide one may be visited several times.
    template <class Visitor>
    void ForEachNear(const Bounds& bounds, Visitor&& visit) const {
        Range range = RangeOf(bounds);
        for (int z = range.lowZ; z <= range.highZ; z++)
            for (int x = range.lowX; x <= range.highX; x++)
                for (int at = heads[size_t(z * kSide + x)]; at >= 0; at = entries[size_t(at)].next)
                    visit(entries[size_t(at)].who);
    }

private:
    static constexpr int kSide = 64;        // squares a side; what lies outside counts to the border
    static constexpr float kSquare = 2.0f;  // metres
    struct Entry {
        int who, next;
    };
    struct Range {
        int lowX, highX, lowZ, highZ;
    };
    static int SquareOf(float place) {
        return int(std::clamp(place * (1 / kSquare) + kSide / 2, 0.0f, float(kSide - 1)));
    }
    static Range RangeOf(const Bounds& bounds) {
        return {SquareOf(bounds.low.x), SquareOf(bounds.high.x), SquareOf(bounds.low.z),
                SquareOf(bounds.high.z)};
    }
    void Push(int& head, int who) {
        int at = unused;
        if (at >= 0)
            unused = entries[size_t(at)].next;
        else
            at = int(entries.size()), entries.push_back({});
        entries[size_t(at)] = {who, head};
        head = at;
    }
    void Take(int& head, int who) {
        int* link = &head;
        while (entries[size_t(*link)].who != who) link = &entries[size_t(*link)].next;
        int at = *link;
        *link = entries[size_t(at)].next;
        entries[size_t(at)].next = unused;
        unused = at;
    }

    std::array<int, kSide * kSide> heads;
    std::vector<Entry> entries;
    int unused = -1;
};
