// A lamp that charges slowly and flashes.
#pragma once
#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"

// Fades the alpha of a mesh's tint up and down, each flash starting the next from its last
// callback.
class LightAnimation : public Component {
public:
    float delay = 0.01f;  // before the first flash
    Ref<ModelView> lightMesh;

    void OnStarted() override { Flash(); }

private:
    void Flash() {
        // Without a mesh the loop ends here.
        if (!lightMesh) return;
        Glow(0, kBrightest, 0.75).With(Ease::InExpo).After(delay).Then([this] {
            Glow(kBrightest, 0, 0.1).With(Ease::Linear).Then([this] {
                delay = 0;
                Flash();
            });
        });
    }
    Tween Glow(float from, float to, double seconds) {
        return TweenValue(*this, from, to, seconds, [this](float glow) {
            // Glow runs from 0 to 2, alpha from 0 to 1.
            if (lightMesh) lightMesh->tint.a = glow / kBrightest;
        });
    }
    static constexpr float kBrightest = 2;
};
