// The first hospital: seven departments around one hall.
#pragma once

void BuildMedicalHospital();
