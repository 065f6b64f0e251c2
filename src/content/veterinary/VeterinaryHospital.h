// The third hospital: five departments where owners bring their dogs and cats.
#pragma once
#include "content/hospital/HospitalPlan.h"

extern const HospitalPlan kVeterinaryPlan;

void BuildVeterinaryHospital();
