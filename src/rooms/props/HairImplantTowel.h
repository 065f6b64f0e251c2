// A towel that is thrown over, and is back in its place for the next patient.
#pragma once
#include "engine/Tween.h"

class HairImplantTowel : public Component {
public:
    Ref<SceneObject> Towel;

    void OnShown() override {
        if (!Towel) return;
        initialPos = Towel->LocalPosition();
        ScaleTo(*Towel, 1, 0.5).With(Ease::OutQuad);
        LocalMoveTo(*Towel, {0, 0, 0}, 0.5).With(Ease::InSine);
    }
    void OnHidden() override {
        if (!Towel) return;
        KillTweens(*Towel);
        Towel->SetLocalScale(0);
        Towel->SetLocalPosition(initialPos);
    }

private:
    Vector3 initialPos{0};
};
