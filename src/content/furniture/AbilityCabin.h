// The cabin in which the player learns: a round school desk below a scholar's cap.
#pragma once
#include "content/furniture/Shapes.h"

inline constexpr float kAbilitySpot = 0.62f;  // radius of the floor one stands on
Model AbilityCabin();                         // open to the south
Model AbilityHat();                           // lies over it; its brim is at height 0
Model TokenCard();                            // what one pays with there; faces south
