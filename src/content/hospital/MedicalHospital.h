// The first hospital: seven departments around one hall.
#pragma once
#include "content/hospital/HospitalPlan.h"

extern const HospitalPlan kMedicalPlan;

void BuildMedicalHospital();
// The same, with patients who now and then wish for something.
void BuildMedicalHospitalWithWishes();
