// Something that a death leaves beside a bed, until a vacuum cleaner swallows it.
#pragma once
#include "engine/Tween.h"
#include "engine/drawing/Drawable.h"
#include "services/SoundEffects.h"

// On its way it is stretched towards the mouth, and its nearest parts go first. With nothing left of it, the
// object that it belongs to is hidden.
class VacuumbleObject final : public Drawable {
public:
    // `pulled`: its look while it is drawn in, where that is another one.
    explicit VacuumbleObject(Model model, Model pulled = {})
        : model(std::move(model)), pulled(std::move(pulled)) {}

    SoundEffects sound = SoundEffects::Null;  // when the player swallows it

    void Vacuum(Ref<SceneObject> mouth, float duration);
    void StopVacuum();  // it springs back, or goes all the same if it is half inside

    void OnShown() override;
    void Draw(SceneRenderer& renderer) override;

private:
    Tween Pull(float to, double seconds);
    void Vanish() const { Object().Parent()->Hide(); }

    Model model, pulled;
    Ref<SceneObject> mouth;
    Tween vacuumTween;
    float strength = 0;  // from 0, untouched, to 1, swallowed
};
