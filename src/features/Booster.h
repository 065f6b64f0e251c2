// A ride: faster than any feet.
#pragma once
#include "engine/Component.h"

class Booster : public Component {
public:
    int typeInt = 0;

    void BoosterMoving(bool moving) {}
};
