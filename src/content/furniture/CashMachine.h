// Changes money. One stands before it on a round floor.
#pragma once
#include "content/furniture/Shapes.h"

inline constexpr float kCashSpot = 0.62f;  // radius of the floor one stands on
Model CashMachine(const Scheme& scheme);   // its face to the south
