// An old door falls apart when it is taken away. The pieces drop beside it and vanish.
#pragma once
#include <vector>

#include "engine/Physics.h"
#include "engine/Tween.h"

class DoorRigibodyController : public Component {
public:
    std::vector<Ref<SceneObject>> rigiList;  // not below the door, or they would go with it
    std::vector<Ref<Collider>> colliderList;

    void OnHidden() override {
        for (Ref<Collider> collider : colliderList)
            if (collider) collider->SetOn(true);
        float turn = 70;
        for (Ref<SceneObject> piece : rigiList) {
            if (!piece || piece->IsLeaving() || Object().IsLeaving()) continue;
            piece->Show();
            TurnBy(*piece, {turn, turn, 0}, 0.5);
            MoveTo(*piece, Axis::Y, 0.05f, 0.5).With(Ease::OutBounce);
            PopOut(*piece).After(1.5);
            turn = -turn;
        }
    }
};
