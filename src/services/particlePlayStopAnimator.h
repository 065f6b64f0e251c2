// Lets the events of an animation start and stop an effect.
#pragma once
#include "engine/Component.h"
#include "engine/drawing/Particles.h"

class particlePlayStopAnimator final : public Component {
public:
    OwnRef<Particles> particle;

    void Play() {
        if (particle) particle->Play();
    }
    void Stop() {
        if (particle) particle->Stop();
    }
};
