// Hair and hats: the outline that tells people apart from afar. Both go on a head whose neck is at `m.at`.
#pragma once
#include "engine/drawing/Model.h"
#include "people/FigureLook.h"

void DrawHair(const FigureLook& look, Color color, Model& m);
void DrawHat(const FigureLook& look, Model& m);
