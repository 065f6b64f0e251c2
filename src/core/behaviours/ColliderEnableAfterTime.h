// A thing that was thrown down can be picked up a second later, once it lies.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class ColliderEnableAfterTime final : public Component {
public:
    std::vector<Ref<SceneObject>> colliderList;
    std::vector<Ref<Component>> rigidbodies;  // begin to move by themselves

    void OnShown() override {
        CallLater(1, [this] {
            for (auto& object : colliderList)
                if (object) object->Show();
            for (auto& body : rigidbodies)
                if (body) body->SetOn(true);
        });
    }
};
