#include "people/PlayerIK.h"

#include "engine/Tween.h"
#include "people/Figure.h"

void PlayerIK::OnStarted() { figure = Object().GetBelow<Figure>(true); }

void PlayerIK::IKVoid() {
    if (!figure) return;
    FigureMotion& motion = figure->motion;
    ReachFor(rightHandObj, motion.hands[1], weightHandR);
    ReachFor(leftHandObj, motion.hands[0], weightHandL);
    ReachFor(rightFootObj, motion.feet[1], weightFootR);
    ReachFor(leftFootObj, motion.feet[0], weightFootL);
    ReachFor(headLookObj, motion.look, weightHeadLook);
}

void PlayerIK::IKEnabled() { TweenWeights(1); }
void PlayerIK::IKDisabled() { TweenWeights(0); }

void PlayerIK::TweenWeights(float to) {
    for (float* weight : {&weightHandR, &weightHandL, &weightFootR, &weightFootL, &weightHeadLook})
        TweenField(*this, *weight, to, 0.2);
}

void PlayerIK::LetGo() {
    KillTweens(*this);
    SetOn(false);
    for (auto* target : {&rightHandObj, &leftHandObj, &rightFootObj, &leftFootObj, &headLookObj})
        *target = nullptr;
    weightHandR = weightHandL = weightFootR = weightFootL = weightHeadLook = 0;
}

void PlayerIK::OnHidden() {
    if (!figure) return;
    FigureMotion& motion = figure->motion;
    for (LimbGoal* goal :
         {&motion.hands[0], &motion.hands[1], &motion.feet[0], &motion.feet[1], &motion.look})
        goal->weight = 0;
}
