// How an effect of many small pieces looks and moves. A designer's table.
#pragma once
#include <array>
#include <string_view>

#include "engine/drawing/Model.h"

struct ParticleStyle {
    const char* name;
    Model (*piece)();  // white where it takes a colour of the style
    std::array<uint32_t, 5> colors;
    int colorCount;
    int count;      // pieces of a burst, or of each round of a loop
    float seconds;  // in which they leave
    bool loops;
    float lifeSeconds;
    Vector3 area;           // half size of the box where they start
    Vector3 speed, spread;  // metres a second, and how much it differs
    float fall;             // metres a second, each second; below 0 they rise
    float drag;             // share of the speed lost in a second
    float size, endSize;    // metres
    float turns;            // a second

    // None when nobody made it; that is logged.
    static const ParticleStyle* Find(std::string_view name);
};
