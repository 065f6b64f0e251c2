// Puts a whole hospital on the floor, from its plan.
#pragma once
#include "content/hospital/HospitalPlan.h"

void BuildHospital(const HospitalPlan& plan);
