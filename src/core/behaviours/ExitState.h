// Shortly before a clip has run through it picks the next one.
#pragma once
#include <cmath>

#include "people/StateChoice.h"

class ExitState final : public Component, public StateChoice {
public:
    std::string state;  // the clip that is left
    bool fadeAnim = false;

    void OnFrame() override {
        Animator* animator = Object().Get<Animator>();
        if (fadeAnim || !animator || animator->Clip() != state) return;
        float share = animator->ClipShare();
        if (share - std::floor(share) < 0.9f) return;
        PlayOne(*animator);
        fadeAnim = true;
        CallLater(1, [this] { fadeAnim = false; });  // its own call: the player's touches can't stop it
    }
};
