#include "guidance/EmergencyTutorial.h"

#include "emergency/EmergencyArea.h"

Routine EmergencyTutorial::Begin() {
    if (auto* area = EmergencyArea::Instance()) area->StartWaveCountdown();
    co_return;
}

void EmergencyTutorial::WaveWon() {}
void EmergencyTutorial::WaveLost() {}
