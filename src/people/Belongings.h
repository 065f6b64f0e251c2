// Things that people hold in one hand while they walk about and wait.
#pragma once
#include "engine/drawing/Model.h"
#include "people/FigureLook.h"

// `m.at` is the hand, upright.
void DrawBelonging(const FigureLook& look, Model& m);
