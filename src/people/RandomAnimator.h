// Whenever one clip begins it picks what follows: visitors don't all yawn alike.
#pragma once
#include "people/StateChoice.h"

class RandomAnimator final : public Component, public StateChoice {
public:
    std::string state;  // the clip that leads on

    void OnCreated() override {
        Animator* animator = Object().Get<Animator>();
        if (!animator) return;
        animator->clipEntered.Add(this, [this, animator](const std::string& clip) {
            if (clip == state) PlayOne(*animator);
        });
    }
};
