// Brings the emergency ward to life: its beds, kits, ambulances and pads.
#pragma once

class HospitalBuilder;
class PadBuilder;

void AddEmergencyWalls(HospitalBuilder& builder);  // with the gate to the ambulances
void AddEmergencyWaves(HospitalBuilder& builder, PadBuilder& pads);
