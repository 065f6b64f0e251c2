// Hair and hats: the outline that tells people apart from afar. Both go on a head whose neck is at `m.at`.
#pragma once
#include "people/FigureLook.h"
#include "engine/drawing/Model.h"

void DrawHair(const FigureLook& look, Color color, Model& m);
void DrawHat(const FigureLook& look, Model& m);
