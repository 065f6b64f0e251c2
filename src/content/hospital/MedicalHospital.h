// The first hospital: seven departments around one hall.
#pragma once

void BuildMedicalHospital();
// The same, with patients who now and then wish for something.
void BuildMedicalHospitalWithWishes();
