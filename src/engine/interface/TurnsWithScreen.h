// Hangs in one place on an upright phone and in another when it lies on its side.
#pragma once
#include "engine/interface/Layout.h"

class TurnsWithScreen final : public Widget {
public:
    struct Spot {
        Vector2 anchor{0.5f}, place{0}, size{100};
        Layout::Kind kind = Layout::Kind::Row;  // of its layout, if it has one
    };
    // A screen narrower than `lyingWidth` counts as upright, whatever its height.
    void Set(const Spot& whenUpright, const Spot& whenLying, float lyingWidth = 0);
    void Arrange() override;

private:
    Spot upright, lying;
    float narrowest = 0;
    int shown = -1;  // the spot it was last put into; movements from there are its own
};
