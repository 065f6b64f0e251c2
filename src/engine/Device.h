// The machine that the game runs on.
#pragma once
#include <string>

struct Device {
    static int Megabytes();        // of memory
    static std::string DrawnBy();  // the graphics chip, or the program that stands in for it; needs a window
};
