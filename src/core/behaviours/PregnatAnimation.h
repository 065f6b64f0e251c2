// Whoever eats for two has something in her hand while the eating clip runs. Each bite leaves crumbs.
#pragma once
#include "engine/drawing/Particles.h"

class PregnatAnimation final : public Component {
public:
    Ref<Particles> eatParticle;
    Ref<SceneObject> food;

    void Eat();

    void OnCreated() override;
    void OnCloned(const CloneMap& copies) override { copies.Relink(eatParticle), copies.Relink(food); }
};
