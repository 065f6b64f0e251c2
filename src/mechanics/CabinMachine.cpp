#include "mechanics/CabinMachine.h"

#include "engine/Tween.h"

void CabinMachine::TidyUp() {
    StopRoutines();
    KillTweens(*this);
    home.Return();
}
