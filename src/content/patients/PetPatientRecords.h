// The people who come to the animals' hospital: a row an owner, with their pet's illness and how they look.
#pragma once
#include <span>

#include "vet/floor/patients/PatientVet.h"

// Four of each kind: normal, surgery, pregnant.
std::span<const PatientVet::PatientType> PetPatientRecords();
