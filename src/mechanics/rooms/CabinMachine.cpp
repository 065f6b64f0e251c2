#include "mechanics/rooms/CabinMachine.h"

#include "engine/Tween.h"

void CabinMachine::TidyUp() {
    StopRoutines();
    KillTweens(*this);
    home.Return();
}
