// Hangs in one place on an upright phone and in another when it lies on its side; where needed, in a third
// one on squarer screens.
#pragma once
#include <array>
#include <optional>

#include "engine/interface/Layout.h"

class TurnsWithScreen final : public Widget {
public:
    struct Spot {
        Vector2 anchor{0.5f}, place{0}, size{100};
        Layout::Kind kind = Layout::Kind::Row;  // of its layout, if it has one
    };
    void Set(const Spot& upright, const Spot& lying, const std::optional<Spot>& squarish = {});
    void Arrange() override;

private:
    std::array<Spot, 3> spots;
    bool hasThird = false;
    int shown = -1;  // the spot it was last put into; movements from there are its own
};
