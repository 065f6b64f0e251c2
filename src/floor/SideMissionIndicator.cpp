#include "floor/SideMissionIndicator.h"

#include "services/MervikVibration.h"

void SideMissionIndicator::ShowCurrentSideMission() {
    if (hand) hand->Hide();
    MervikVibration::VibrateLight();
}
