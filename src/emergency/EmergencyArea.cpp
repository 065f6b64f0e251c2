#include "emergency/EmergencyArea.h"

#include "emergency/EmergencyBed.h"
#include "engine/Report.h"

void EmergencyArea::OpenEmergency() {}
void EmergencyArea::Countdown() {}
void EmergencyArea::StartWaveCountdown() {}
void EmergencyArea::FailBoardClosed() {}
void EmergencyArea::UIAnimatorActive(bool open) {}
Routine EmergencyArea::OpenHelperUpgrades(bool active, float delay) { return {}; }
void EmergencyArea::Describe(Report& report) const { report("waveActive", waveActive()); }
