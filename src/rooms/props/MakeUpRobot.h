// Powders and showers.
#pragma once
#include "engine/drawing/Particles.h"

// Plays one of two particle effects on call and skips one not set.
class MakeUpRobot : public Component {
public:
    Ref<Particles> DustVFX, ShowerVFX;

    void Dust() {
        if (DustVFX) DustVFX->Play();
    }
    void Shower() {
        if (ShowerVFX) ShowerVFX->Play();
    }
};
