// A syringe that appears in time, is pressed and disappears.
#pragma once
#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "services/BetterWaitForSeconds.h"

// Shows and hides a syringe by scale, and presses it with blend shape 0 while particles join in.
class NurseSyringe : public Component {
public:
    Ref<ModelView> syringeMesh;  // its further shape is pressed
    Ref<Particles> SyringeVFX;

    void PlaySyringeAnim() { Run(Press()); }
    void SyringeOn() {
        if (syringeMesh) ScaleTo(syringeMesh->Object(), 1, 0.1);
    }
    void SyringeOff() {
        if (!syringeMesh) return;
        ScaleTo(syringeMesh->Object(), 0, 0.1);
        // The shape springs back at once, while the scale still shrinks for 0.1 seconds.
        syringeMesh->SetBlendShape(0, 0);
    }
    void resetSyringe() {
        // Hides at once, without a tween.
        if (syringeMesh) syringeMesh->Object().SetLocalScale(0);
        if (SyringeVFX) SyringeVFX->Stop();
    }

private:
    Routine Press() {
        if (!syringeMesh) co_return;
        TweenValue(*syringeMesh, 0.0f, 100, 1,
                   [mesh = syringeMesh](float weight) { mesh->SetBlendShape(0, weight); });
        // The particles start 0.7 seconds into a press that takes 1 second.
        co_await BetterWaitForSeconds::Wait(0.7f);
        if (SyringeVFX) SyringeVFX->Play();
    }
};
