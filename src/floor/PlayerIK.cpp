#include "floor/PlayerIK.h"

#include "content/people/Figure.h"
#include "engine/Tween.h"

void PlayerIK::OnStarted() { figure = Object().GetBelow<Figure>(true); }

// A goal without a target is left to the animation.
void PlayerIK::IKVoid() {
    if (!figure) return;
    auto pull = [](HandReach& goal, const Ref<SceneObject>& target, float weight) {
        goal.weight = target ? weight : 0;
        if (target) goal.point = target->Position();
    };
    pull(figure->motion.reach[0], leftHandObj, weightHandL);
    pull(figure->motion.reach[1], rightHandObj, weightHandR);
    pull(figure->motion.look, headLookObj, weightHeadLook);
}

void PlayerIK::IKEnabled() { TweenWeights(1); }
void PlayerIK::IKDisabled() { TweenWeights(0); }

void PlayerIK::TweenWeights(float to) {
    for (float* weight : {&weightHandR, &weightHandL, &weightFootR, &weightFootL, &weightHeadLook})
        TweenField(*this, *weight, to, 0.2);
}

void PlayerIK::OnHidden() {
    if (!figure) return;
    for (HandReach* goal : {&figure->motion.reach[0], &figure->motion.reach[1], &figure->motion.look})
        goal->weight = 0;
}
