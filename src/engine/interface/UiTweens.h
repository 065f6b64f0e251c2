// Movements of widgets. Objects of the interface also move, turn, grow and shake like all others (see
// Tween.h).
#pragma once
#include "engine/Tween.h"
#include "engine/interface/Image.h"
#include "engine/interface/Label.h"

Tween FadeTo(UiRect& rect, float alpha, double seconds);  // the object and all below it
Tween ColorTo(Image& image, Color color, double seconds);
Tween ColorTo(Label& label, Color color, double seconds);
Tween FillTo(Image& image, float share, double seconds);
