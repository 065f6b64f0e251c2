// What carries people: pushed by a nurse, or by those who love them. All face their z axis.
#pragma once
#include "engine/drawing/Model.h"

namespace PeopleProps {
inline constexpr float kStretcherHeight = 0.62f, kWheelchairSeat = 0.44f;  // where one lies and sits

Model Stretcher();
Model Wheelchair();
Model Pram();  // with a baby in it
}  // namespace PeopleProps
