#include "content/hospital/FloorPlan.h"

namespace {
struct Column {
    char letter;
    Wing wing;
    float center, door, pad;
    DoorSide side;
};
constexpr Column kColumns[] = {
    {'A', Wing::West, -25.4f, -22.1f, -20.8f, DoorSide::East},
    {'B', Wing::West, -13.1f, -16.4f, -17.75f, DoorSide::West},
    {'C', Wing::Main, -5.7f, -2.4f, -1.2f, DoorSide::East},
    {'D', Wing::Main, 5.7f, 2.4f, 1.2f, DoorSide::West},
    {'E', Wing::East, 13.0f, 16.3f, 17.77f, DoorSide::East},
    {'F', Wing::East, 25.2f, 21.9f, 20.4f, DoorSide::West},
};

// By `Wing`.
constexpr FloorPlan::WingPlan kWings[] = {
    {-2.4f, 2.4f, -9, 9, 1.2f, -1.2f},
    {-22.1f, -16.4f, -28.7f, -9, -17.75f, -20.8f},
    {16.3f, 21.9f, 9, 28.5f, 20.4f, 17.77f},
    {-13.8f, 13.8f, -14, 14, -7, 7},
};
}  // namespace

const FloorPlan::WingPlan& FloorPlan::PlanOf(Wing wing) { return kWings[size_t(wing)]; }

Slot Slot::At(std::string_view name) {
    int number = name.size() > 1 ? name[1] - '0' : 1;
    if (name[0] == 'N') {
        float x = -17.5f + 7 * float(number);
        return {Wing::North,     FloorPlan::kNorthRow, {x, 0, 39.4f},
                DoorSide::South, {x, 0, 35.18f},       {x, 0, 36.4f}};
    }
    float z = FloorPlan::SouthOf(number) + FloorPlan::kRowDepth / 2;
    for (const Column& column : kColumns)
        if (column.letter == name[0])
            return {column.wing,        number, {column.center, 0, z}, column.side, {column.pad, 0, z},
                    {column.door, 0, z}};
    return {};
}
