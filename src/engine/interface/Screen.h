// The window as the interface sees it: its short side is always 720 units, y runs down from the upper left.
#pragma once
#include <algorithm>

#include "engine/Math.h"

struct Screen {
    static inline Vector2 pixels{720, 1280};
    // The edges lost to notches and rounded corners, in pixels: left, top, right, bottom.
    static inline Vector4 unsafe{0};

    static float PixelsPerUnit() { return std::max(1.0f, std::min(pixels.x, pixels.y)) / 720; }
    static Vector2 Size() { return pixels / PixelsPerUnit(); }
    static Vector4 UnsafeUnits() { return unsafe / PixelsPerUnit(); }
    static Vector2 SafeSize() {
        Vector4 lost = UnsafeUnits();
        return Size() - Vector2(lost.x + lost.z, lost.y + lost.w);
    }
    static bool IsPortrait() { return pixels.y > pixels.x; }
    // A tablet on its side, or an unfolded phone: one edge is too short for what a phone has there.
    static bool IsSquarish() { return IsPortrait() ? SafeSize().y < 950 : SafeSize().x < 1150; }
};
