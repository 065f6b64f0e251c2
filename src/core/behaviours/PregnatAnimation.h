// Crumbs, at the bite of the eating clip.
#pragma once
#include "engine/drawing/Particles.h"

class PregnatAnimation final : public Component {
public:
    Ref<Particles> eatParticle;

    void Eat() {
        if (eatParticle) eatParticle->Play();
    }
};
