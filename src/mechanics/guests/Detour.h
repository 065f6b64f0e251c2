// A place that everybody who walks by themselves goes around, though nothing solid stands there: the player
// works here, or somebody waits, and nobody likes to be walked through.
#pragma once
#include "engine/Component.h"
#include "engine/UprightShape.h"

class Detour final : public Component {
public:
    explicit Detour(float radius) : radius(radius) {}

    void OnShown() override;
    void OnHidden() override;

private:
    float radius;         // metres
    UprightShape closed;  // for walkers, as long as this is shown
};
