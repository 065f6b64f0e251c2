// Shows by a little movement that there is more than one sees.
#pragma once
#include "engine/Animator.h"

class InAppScrollAnim final : public Component {
public:
    Ref<Animator> animator;

    void OnShown() override {
        animator->SetOn(true);
        animator->Fire("tutorial");
        CallLater(0.5, [this] { DisableAnimator(); });
    }

private:
    void DisableAnimator() { animator->SetOn(false); }
};
