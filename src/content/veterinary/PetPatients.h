// Owners and their pets as they lie in the pool.
#pragma once
#include "vet/floor/patients/PatientVet.h"

class Pool;

SceneObject& MakePetOwner();

// With "PatientVet", and "babyDog" and "babyCat" for their young.
Pool& AddPetPool();
