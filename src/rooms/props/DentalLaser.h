// The light that hardens and smooths.
#pragma once
#include "engine/drawing/Particles.h"

class DentalLaser : public Component {
public:
    Ref<Particles> dentalLaser;

    void PlayLaser() {
        if (dentalLaser) dentalLaser->Play();
    }
    void StopLaser() {
        if (dentalLaser) dentalLaser->Stop();
    }
};
