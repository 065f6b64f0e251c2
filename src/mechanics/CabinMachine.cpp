#include "mechanics/CabinMachine.h"

#include "engine/Tween.h"

void CabinMachine::TidyUp() {
    StopRoutines();
    KillTweens(*this);
    home.Return();
}

void CabinMachine::OnCloned(const CloneMap& copies) {
    copies.Relink(movingBed);
    home.Relink(copies);
}
