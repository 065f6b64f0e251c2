// Big things on back, shoulders and hips make a hero known by the outline alone, and leave the hands free to
// work and carry. Only rich patients hold theirs in their hands.
#pragma once
#include "engine/drawing/Model.h"
#include "people/Skeleton.h"

// `m.at` is the torso.
void DrawCostume(const FigureLook& look, const Skeleton& joints, Model& m);

// The knight's hobby horse between his legs, for as long as he gallops. Else he has it on his back.
Model RiddenHippo();
