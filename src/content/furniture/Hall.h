// The furniture of the entrance hall and the corridors.
#pragma once
#include "content/furniture/Fittings.h"

Model ReceptionDesk(const Scheme& scheme);  // 3.4 x 1, its front to the south
Model WaitingSeats(int seats, const Scheme& scheme);
Model VendingMachine(const Scheme& scheme);
Model WaterCooler(const Scheme& scheme);
Model NoticeBoard(const Scheme& scheme);
Model Planter(float length);      // greens along a wall
Model MoneyPallet(Vector2 size);  // notes pile up on it

// The dashed frame on the floor of what is for sale. Whoever places it puts the price over it.
Model Pad(Vector2 size, Color color = kGreen);
inline constexpr Vector2 kPadSize{1.5f, 1.5f}, kZonePadSize{3.0f, 1.2f};
Model FloorArrow(Color color = kGreen);  // flat, points north
Model FloorRing(float radius, Color color = kWhite);
Model DeskZone(float size, Color color = kBlue);
// Stands on the wall beside a room's door and tells what is treated there; one star more for each level.
Model RoomSign(const Scheme& scheme, const Model& emblem);
Model RoomSignStar(int level);

// Inlaid in the floor; their tiles go on where those around them end.
Model FloorBorders(Vector2 size, Color color);  // along both walls of a way along x
Model FloorDiamonds(int columns, int rows, float distance, Color color);
Model QueueCarpet(float length, const Scheme& scheme);  // along x
Model FloorMedallion(float radius, const Scheme& scheme, const Model& emblem);
