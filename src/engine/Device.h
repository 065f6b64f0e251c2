// The machine that the game runs on.
#pragma once
#include <string>

struct Device {
    static inline bool runInBackground = true;  // also while another window has the player's attention

    static int Megabytes();        // of memory
    static std::string DrawnBy();  // the graphics chip, or the program that stands in for it; needs a window
};
