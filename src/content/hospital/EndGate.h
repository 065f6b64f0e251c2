// The way out of a finished hospital: a gate in the hall that the last level brings.
#pragma once

class HospitalBuilder;
class PadBuilder;

void AddEndGateOfHospital(HospitalBuilder& builder, PadBuilder& pads);
