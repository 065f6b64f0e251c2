// An animator that rests when its clip is over, until somebody needs it again.
#pragma once
#include "engine/Animator.h"

class AnimatorClosed : public Component {
public:
    Ref<Animator> animator;

    void AnimatorClose() {
        if (animator) animator->SetOn(false);
    }
};
