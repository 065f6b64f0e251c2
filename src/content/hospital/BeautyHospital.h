// The second hospital: ten departments in pink and gold, where people come to be made beautiful.
#pragma once
#include "content/hospital/HospitalPlan.h"

extern const HospitalPlan kBeautyPlan;

void BuildBeautyHospital();
