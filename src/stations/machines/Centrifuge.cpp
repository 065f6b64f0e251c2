#include "stations/machines/Centrifuge.h"

#include "engine/Animator.h"
#include "engine/Tween.h"
#include "floor/Patient.h"

Routine Centrifuge::Examine(Ref<PatientBase>) {
    constexpr double kRun = 4;
    if (cableAnimator) cableAnimator->SetFlag("active", true);
    LocalTurnBy(*tubes, {0, 1500, 0}, kRun);
    co_await Seconds(kRun);
    if (cableAnimator) cableAnimator->SetFlag("active", false);
}

void Centrifuge::TidyUp() {
    CabinMachine::TidyUp();
    if (cableAnimator) cableAnimator->SetFlag("active", false);
}
