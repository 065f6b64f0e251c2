// Floors, walls, doors and gates. Walls are high, except on a room's south side: the camera
// looks from there, and a high wall would hide the room.
#pragma once
#include <vector>

#include "content/furniture/Shapes.h"

inline constexpr float kHighWall = 1.5f, kLowWall = 0.8f, kWallThickness = 0.2f;

// Parts that a scene may paint anew.
inline constexpr const char *kFloorPaint = "floor", *kWallPaint = "wall", *kWallTrim = "trim";

struct WallLook {
    float height = kHighWall;
    Color cap = kBlue;  // also the skirting
    Color paint = kWall;
};

struct WallOpening {
    float center, width;  // along the wall, from its start
};

Model Wall(Vector3 from, Vector3 to, WallLook look, const std::vector<WallOpening>& openings = {});
// A tiled floor whose top is at height 0.
Model FloorPiece(Vector2 size, Color color);
// The coloured strip that fills a door opening along x.
Model Threshold(float width, Color color);

// Leaves hang at x = 0 and reach to +x; the scene turns or slides them, and may paint them anew.
inline constexpr const char* kDoorPaint = "paint";
Model SwingDoor(float width, Color color);
Model SlidingDoor(float width, Color color);
// Room doors get better with the room: wood, painted with a window, glass in a painted frame.
Model RoomDoorLeaf(int level, float width, Color color);

// Two booms close a corridor until its department is bought, with a lock where they meet.
Model GatePost(Color color);
Model GateBoom(float reach);  // along x from its post, also to the west
inline constexpr const char* kLockGold = "gold";
Model PadlockBody();
Model PadlockShackle();
// Hides a store room until it opens.
Model BoardedWall(float width, float height = kHighWall);

// Entrance with canopy and heart sign, its door opening in the middle.
Model EntrancePortal(float doorWidth, Color color);
