// Patients as they lie in the pool, and the records they are dressed from.
#pragma once
#include <span>

#include "floor/Patient.h"

// By hospital: 25 records of the medical one, 20 of the beauty one.
std::span<const Patient::PatientType> PatientRecords(int hospital);

// One patient, with all that any kind needs. For the pool kind "Patient".
SceneObject& MakePatient();
// Makes somebody who walks, with a body and two hands, as patients of all hospitals do.
void MakePerson(SceneObject& object, PatientBase& patient);
// The end of somebody's walk. For the pool kind "DestinationFlag".
SceneObject& MakeDestinationFlag();
