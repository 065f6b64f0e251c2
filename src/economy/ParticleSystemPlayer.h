// Lets events of the scene play an effect.
#pragma once
#include "engine/drawing/Particles.h"

class ParticleSystemPlayer final : public Component {
public:
    Ref<Particles> particleSystem;

    void PlayParticleSystem() const {
        if (particleSystem) particleSystem->Play();
    }
};
