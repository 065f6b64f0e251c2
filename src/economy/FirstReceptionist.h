// Whoever works at the reception is welcomed: the camera looks at them when they have been hired.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class Ownership;
class Particles;

// Beside the pad that hires them.
class FirstReceptionist final : public Component {
public:
    Ref<Ownership> receptionistOwnership;
    std::vector<Ref<SceneObject>> receptionGameObject;  // visited one after the other
    Ref<Particles> receptionParticle;

    void OnStarted() override;

private:
    Routine Welcome();
};
