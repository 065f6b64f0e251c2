// A burst of notes, set off by what happens in the scene.
#pragma once
#include "engine/drawing/Particles.h"

class DollarBlast final : public Component {
public:
    Ref<Particles> dollarBlast;

    void BlastDollar() const {
        if (dollarBlast) dollarBlast->Play();
    }
};
