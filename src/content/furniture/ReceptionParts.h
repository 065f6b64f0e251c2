// The reception around a desk of 3.4 x 1. It grows richer with each level of its hospital: the house shows
// there how far the player has come, since they stand there most.
#pragma once
#include "content/furniture/Emblems.h"

// All parts up to that level; none at level 0. `sign` is the house's own.
Model ReceptionParts(int level, const Scheme& scheme, Emblem sign);
