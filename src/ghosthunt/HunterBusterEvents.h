// The gun, the ghost and the sparks in the hunter's clips.
#pragma once
#include "engine/SceneObject.h"

class Particles;

// Beside the animator that plays them.
class HunterBusterEvents final : public Component {
public:
    Ref<SceneObject> gun, ghost;
    Ref<Particles> particle;

    void GunActive();
    void GunDisabled();
    void OpenGhost();
    void PlayParticle();

    void OnHidden() override;  // a clip that was cut off clears nothing away
};
