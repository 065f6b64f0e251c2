// The owners who come to the animals' hospital: a row each, with their pet's illness and their own looks.
#pragma once
#include <span>

#include "vet/floor/patients/PatientVet.h"

// Four of each kind: normal, surgery, pregnant.
std::span<const PatientVet::PatientType> PetPatientRecords();
