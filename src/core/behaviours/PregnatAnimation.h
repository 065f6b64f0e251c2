// Puts food into a pregnant patient's hand while the eating clip runs. Each bite leaves crumbs.
#pragma once
#include "engine/drawing/Particles.h"

class PregnatAnimation final : public Component {
public:
    OwnRef<Particles> eatParticle;
    OwnRef<SceneObject> food;

    void Eat();

    void OnCreated() override;
};
