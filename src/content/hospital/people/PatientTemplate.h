// Patients as they lie in the pool.
#pragma once
#include "floor/Patient.h"

// One patient, with all that any kind needs. For the pool kind "Patient".
SceneObject& MakePatient();
// Makes somebody who walks, with a body and two hands, as patients of all hospitals do.
void MakePerson(SceneObject& object, PatientBase& patient);
// The end of somebody's walk. For the pool kind "DestinationFlag".
SceneObject& MakeDestinationFlag();
