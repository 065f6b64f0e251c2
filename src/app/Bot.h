// A player that plays by itself: goes where work, money and the next purchase are.
#pragma once
#include "engine/Component.h"

class Bot final : public Component {
public:
    void OnFrame() override;

private:
    bool ChoosePlace();

    Vector3 place{0};
    double until = 0;  // game time at which it gives a place up
    bool hasPlace = false;
};
