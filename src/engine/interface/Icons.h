// The game's icons by name, put together from a few shapes each. Data tables name them ("bed", "gem",
// "lock").
#pragma once
#include <string_view>

#include "engine/interface/Painter.h"

// White icons (arrows, signs) take the tint as their colour; coloured ones keep theirs when it is white.
void DrawIcon(Painter& painter, std::string_view name, Vector2 center, float size, Color tint = {});
bool IsIcon(std::string_view name);
// Money looks different from place to place: from now on "coin" is drawn as this icon.
void SetCoin(std::string_view name);
