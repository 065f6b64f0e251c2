// Pins a person's hands and feet to things, and turns the head.
#pragma once
#include "engine/SceneObject.h"

class Figure;

// Limbs without a target are left to the animation.
class PlayerIK : public Component {
public:
    OwnRef<Figure> figure;  // that of the same object
    OwnRef<SceneObject> rightHandObj, leftHandObj, rightFootObj, leftFootObj, headLookObj;
    float weightHandR = 0, weightHandL = 0, weightFootR = 0, weightFootL = 0, weightHeadLook = 0;

    void IKEnabled();
    void IKDisabled();
    void IKVoid();
    void LetGo();  // of everything, at once and for good

    void OnStarted() override;
    void OnAfterFrame() override { IKVoid(); }
    void OnHidden() override;

private:
    void TweenWeights(float to);
};
