#include "floor/PlayerIK.h"

#include "content/people/Figure.h"
#include "engine/Tween.h"

void PlayerIK::OnStarted() { figure = Object().GetBelow<Figure>(true); }

void PlayerIK::IKVoid() {
    if (!figure) return;
    ReachFor(leftHandObj, figure->motion.reach[0], weightHandL);
    ReachFor(rightHandObj, figure->motion.reach[1], weightHandR);
    ReachFor(headLookObj, figure->motion.look, weightHeadLook);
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
