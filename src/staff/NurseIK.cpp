#include "staff/NurseIK.h"

#include "content/people/Figure.h"
#include "engine/Tween.h"

void NurseIK::OnStarted() { figure = Object().GetBelow<Figure>(true); }

void NurseIK::OnCloned(const CloneMap& copies) {
    copies.Relink(rightHandObj);
    copies.Relink(leftHandObj);
}

void NurseIK::IKVoid() {
    if (!figure) return;
    auto lay = [](HandReach& hand, const Ref<SceneObject>& target, float weight) {
        hand.weight = target ? weight : 0;
        if (target) hand.point = target->Position();
    };
    lay(figure->motion.reach[0], leftHandObj, weightL);
    lay(figure->motion.reach[1], rightHandObj, weightR);
}

void NurseIK::TweenWeights(float to, double seconds) {
    for (float* weight : {&weightR, &weightL}) TweenField(*this, *weight, to, seconds);
}
