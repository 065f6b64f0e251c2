// Wheelchairs and stretchers for people who can't walk. All face their z axis.
#pragma once
#include "engine/drawing/Model.h"

namespace PeopleProps {
inline constexpr float kStretcherHeight = 0.62f, kWheelchairSeat = 0.44f;  // where one lies and sits

Model Stretcher();
// For pets: a short one. They lie on it, and the owner pushes.
inline constexpr float kPetStretcherHeight = 0.58f;
inline constexpr Vector3 kPetStretcherPlace{0, 0, 0.88f};  // as seen from the owner
Model PetStretcher();
Model StretcherLid();  // of glass, over somebody who coughs; hinged at x = 0
Model Wheelchair();    // without the big wheels, which turn
inline constexpr float kWheelRadius = 0.30f;
inline constexpr Vector3 kWheelPlaces[] = {{-0.33f, kWheelRadius, -0.10f}, {0.33f, kWheelRadius, -0.10f}};
Model WheelchairWheel();
}  // namespace PeopleProps
