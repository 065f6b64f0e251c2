// The patients of the medical and the beauty hospital: a row a person, with what they need and how they look.
#pragma once
#include <span>

#include "floor/Patient.h"
#include "services/CurrentHospital.h"

// All of a kind stand together.
std::span<const Patient::PatientType> PatientRecords(int hospital);
