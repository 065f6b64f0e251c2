// Short names for the tables that dress people: a row reads "Bob, chestnut, scrubs".
#pragma once
#include "people/Palette.h"

namespace Wardrobe {
using namespace People;
using enum FigureLook::Hair;
using enum FigureLook::Hat;
using enum FigureLook::Top;
using enum FigureLook::Legs;
using enum FigureLook::Extra;
}  // namespace Wardrobe
