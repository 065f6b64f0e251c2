// Guests of the beauty hospital alone.
#pragma once
#include "people/FigureLook.h"

// A special customer of the hair-dye station, dressed in the colour that they order. There are five looks;
// later numbers start again.
FigureLook SpecialDyeCustomer(int number, Color order);
