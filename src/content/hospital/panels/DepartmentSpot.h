// Where the player sees how far each department is, and gets the prize for a complete one.
#pragma once
class HospitalBuilder;
class PadBuilder;

void AddDepartmentSpot(HospitalBuilder& builder, PadBuilder& pads);
