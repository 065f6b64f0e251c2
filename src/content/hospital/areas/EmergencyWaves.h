// Brings the emergency ward to life: its beds, kits, ambulances and pads.
#pragma once

class EmergencyArea;
class HospitalBuilder;
class PadBuilder;
class SceneObject;
struct HudView;

void AddEmergencyWalls(HospitalBuilder& builder);                          // with the gate to the ambulances
EmergencyArea& AddEmergencyRoom(SceneObject& parent, const HudView& hud);  // with one bed
void AddEmergencyWaves(HospitalBuilder& builder, PadBuilder& pads);        // and with its pads
