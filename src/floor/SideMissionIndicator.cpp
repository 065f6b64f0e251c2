#include "floor/SideMissionIndicator.h"

#include "core/MervikVibration.h"

void SideMissionIndicator::ShowCurrentSideMission() {
    if (hand) hand->Hide();
    MervikVibration::VibrateLight();
}
