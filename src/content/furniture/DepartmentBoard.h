// A board with the plan of the hospital, on which every department that is complete shines. One looks at it
// from a round floor behind a small gate.
#pragma once
#include "content/furniture/Shapes.h"

inline constexpr float kBoardSpot = 0.62f;    // radius of the floor one stands on
Model DepartmentBoard(const Scheme& scheme);  // open to the south
Model BoardLamp(const char* glass);           // stands on top of it; its glass can be coloured anew
inline constexpr Vector3 kBoardLamp{0, 2.26f, 0.92f};
// Hangs at x = 0 and reaches to -x. Its place seen from the board:
Model BoardGate(const Scheme& scheme);
inline constexpr Vector3 kBoardGateHinge{0.6f, 0, -0.86f};
