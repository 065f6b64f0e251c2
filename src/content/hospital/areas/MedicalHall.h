// The entrance hall of the medical hospital: blue, with a heart in the floor.
#pragma once

class HospitalBuilder;

void AddMedicalHall(HospitalBuilder& builder);
