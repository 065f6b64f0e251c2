// The people who come to the medical and to the beauty hospital: a row each, with their needs and their looks.
#pragma once
#include <span>

#include "floor/Patient.h"
#include "services/CurrentHospital.h"

// All of a kind stand together.
std::span<const Patient::PatientType> PatientRecords(int hospital);
