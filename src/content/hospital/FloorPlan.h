// One shell serves all three hospitals: a hall in the south, three corridors with rooms on both sides, a
// small hall in the north. A slot is a column letter and a row number, such as "C4"; north is +z.
#pragma once
#include <string_view>

#include "content/furniture/RoomSets.h"

// The corridors, and the small hall behind the main one.
enum class Wing { Main, West, East, North };

struct Slot {
    Wing wing;
    int row;
    Vector3 center;
    DoorSide door;
    Vector3 pad;        // where its room is paid for
    Vector3 threshold;  // the middle of its door

    bool IsNorth() const { return wing == Wing::North; }

    static Slot At(std::string_view name);
};

namespace FloorPlan {
struct Area {
    float west, east, south, north;
    Vector3 Center() const { return {(west + east) / 2, 0, (south + north) / 2}; }
    Vector2 Size() const { return {east - west, north - south}; }
};
inline constexpr Area kHall{-22.1f, 21.9f, -18, -9};
inline constexpr Area kNorthHall{-13.8f, 13.8f, 33, 36.4f};
inline constexpr Area kWestBlock{-38, -22.8f, -18, -9};
inline constexpr Area kEastBlock{22.8f, 38, -18, -9};
inline constexpr Area kForecourt{-30, 30, -22.2f, -18};  // as far as the player goes

inline constexpr float kRowDepth = 6;
inline constexpr int kMainRows = 7, kNorthRow = kMainRows + 1;
constexpr float SouthOf(int row) { return kHall.north + kRowDepth * float(row - 1); }

// A wing, however long it is. The staff's pads stand on the two lines where rooms have theirs.
struct WingPlan {
    float west, east;            // its corridor
    float outerWest, outerEast;  // with the rooms on both sides
    float nurseLine, doctorLine;
};
const WingPlan& PlanOf(Wing wing);

inline constexpr float kEntranceWidth = 2.8f;
inline constexpr float kBlockDoorSouth = -16.5f, kBlockDoorNorth = -14.5f;  // between hall and side blocks
inline constexpr float kTile = 1.25f;                                       // of all floors
inline constexpr Vector3 kMedallion{0, 0, -11 * kTile};                     // inlaid in the hall

inline constexpr Vector3 kFrontDoor{0, 0, -18}, kPlayerStart{1.2f, 0, -11.3f}, kPatientSpawn{0, 0, -24},
    kExit{5, 0, -24}, kDesk{6.5f, 0, -10.4f};
}  // namespace FloorPlan
