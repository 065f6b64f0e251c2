// Remembers how all things below an object stand, and brings them back there: a machine whose treatment was
// cut short is ready for the next guest, whatever its arms were doing. What was used up stays away.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class ModelView;

class HomePose {
public:
    void Remember(SceneObject& root);
    void Return() const;

private:
    struct Part {
        OwnRef<SceneObject> object;
        Vector3 place{0}, scale{1};
        Quaternion turn{1, 0, 0, 0};
        bool isActive = true;
        OwnRef<ModelView> view;
        float bend = 0;  // of its first further shape
        Color tint;

        void Return() const;
    };
    std::vector<Part> parts;
};
