// The first hospital: seven departments around one hall.
#pragma once

void BuildMedicalHospital();
// Its first two departments are open from the start and nothing is for sale.
void BuildOpenMedicalHospital();
