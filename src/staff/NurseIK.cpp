#include "staff/NurseIK.h"

#include "engine/Tween.h"
#include "people/Figure.h"

void NurseIK::OnStarted() { figure = Object().GetBelow<Figure>(true); }

void NurseIK::IKVoid() {
    if (!figure) return;
    ReachFor(leftHandObj, figure->motion.hands[0], weightL);
    ReachFor(rightHandObj, figure->motion.hands[1], weightR);
}

void NurseIK::TweenWeights(float to, double seconds) {
    for (float* weight : {&weightR, &weightL}) TweenField(*this, *weight, to, seconds);
}
