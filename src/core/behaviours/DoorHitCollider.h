// A swing door that somebody runs into: it gives way, and the player feels it.
#pragma once
#include "engine/Animator.h"
#include "engine/Physics.h"
#include "engine/Tween.h"
#include "services/MervikVibration.h"

class DoorHitCollider final : public Component {
public:
    Ref<Animator> animator;
    bool animationBlocked = false, hapticBlocked = false;

    void OnZoneEnter(Collider& other) override {
        if (!animator || animationBlocked || other.Layer() != Layer::SwingDoor) return;
        animationBlocked = true;
        CallLater(0.35, [this] { FallShut(); });
        animator->SetLayerWeight(kPushLayer, 1);
        animator->Fire("push");
        if (hapticBlocked) return;
        hapticBlocked = true;
        CallLater(1, [this] { hapticBlocked = false; });
        MervikVibration::DoorInteraction(other.Object().ChildCount() == 0 ? 2 : 1);
    }

private:
    static constexpr int kPushLayer = 1;

    void FallShut() {
        animationBlocked = false;
        if (!animator) return;
        TweenValue(*this, animator->LayerWeight(kPushLayer), 0, 0.2, [this](float weight) {
            if (animator) animator->SetLayerWeight(kPushLayer, weight);
        });
    }
};
