// One of a litter: a puppy or a kitten.
#pragma once
#include <vector>

#include "engine/SceneObject.h"
#include "people/PetFigure.h"

// It runs where its mother ran a moment ago, and leaves the hospital with her.
class babyAnimalMovement final : public Component {
public:
    Ref<SceneObject> mother;
    Vector3 offset{0};  // from her trail, in metres
    bool move = false;  // until then it only looks where she goes
    OwnRef<PetFigure> figure;

    void SendPool();

    void OnAfterFrame() override;

private:
    struct Footprint {
        Vector3 place;
        Quaternion rotation;
    };
    std::vector<Footprint> trail;  // of the mother, the oldest first; she leaves none while she stands still
    uint32_t seenMoves = 0;
};
