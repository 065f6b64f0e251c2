// Shows with the camera what a purchase has opened.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class Ownership;

class OwnershipCamera final : public Component {
public:
    Ref<Ownership> roomOwnership;
    Ref<SceneObject> point;  // what the camera flies to
    float delay = 0.5f;
    // Shown one after the other in place of the point; each pops up when the camera gets there.
    std::vector<Ref<SceneObject>> unlockDatas;

    void OnStarted() override;

private:
    Routine Show();
};
