#include "content/hospital/FloorPlan.h"

namespace {
struct Column {
    char letter;
    float center, door, pad;
    DoorSide side;
    int rows;  // before the garden begins; 0: a hall lies there
};
constexpr Column kColumns[] = {
    {'A', -25.4f, -22.1f, -20.8f, DoorSide::East, 4}, {'B', -13.1f, -16.4f, -17.75f, DoorSide::West, 4},
    {'C', -5.7f, -2.4f, -1.2f, DoorSide::East, 0},    {'D', 5.7f, 2.4f, 1.2f, DoorSide::West, 0},
    {'E', 13.0f, 16.3f, 17.77f, DoorSide::East, 4},   {'F', 25.2f, 21.9f, 20.4f, DoorSide::West, 4},
};
}  // namespace

Slot Slot::At(std::string_view name) {
    int number = name.size() > 1 ? name[1] - '0' : 1;
    if (name[0] == 'N') {
        float x = -17.5f + 7 * number;
        return {{x, 0, 39.4f}, DoorSide::South, {x, 0, 35.18f}, {x, 0, 36.4f}, true, true};
    }
    float z = FloorPlan::kRowDepth * (number - 2);
    for (const Column& column : kColumns)
        if (column.letter == name[0])
            return {{column.center, 0, z}, column.side, {column.pad, 0, z},
                    {column.door, 0, z},   false,       number == column.rows};
    return {};
}
