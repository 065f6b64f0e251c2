// The first visit to the veterinary hospital begins with a look around.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

// It counts once it is over: a game that ends before that begins it anew.
class VetOnboarding final : public Component, public Single<VetOnboarding> {
public:
    // ---- What the scene sets
    std::vector<Ref<SceneObject>> OnboardingTransforms;  // in the order of the tour
    int unlockActiveExceptionIndex = -1;                 // one of them, which pops up before the camera

    static bool IsDue();

    void OnStarted() override;

private:
    Routine ShowOnboarding();
};
