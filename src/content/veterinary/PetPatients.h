// Owners and their pets as they lie in the pool, and the records they are dressed from.
#pragma once
#include "vet/floor/patients/PatientVet.h"

class Pool;

// Four of each kind: normal, surgery, pregnant.
std::span<const PatientVet::PatientType> PetPatientRecords();

SceneObject& MakePetOwner();

// With "PatientVet", and "babyDog" and "babyCat" for their young.
Pool& AddPetPool();
