// The way out of a finished hospital: a gate in the hall that the last level brings.
#pragma once

class EndGateBase;
class HospitalBuilder;
class PadBuilder;
class SceneObject;

// `add` puts the hospital's own gate there, which knows where it leads.
void AddEndGate(HospitalBuilder& builder, EndGateBase& (*add)(SceneObject& gate));
void AddEndGateOfHospital(HospitalBuilder& builder, PadBuilder& pads);  // of the hospitals for people
