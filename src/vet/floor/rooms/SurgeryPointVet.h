// Where pets are operated on, or give birth.
#pragma once
#include "mechanics/SurgeryPointBase.h"

class PatientVet;

class SurgeryPointVet : public SurgeryPointBase {
public:
    std::vector<Ref<PatientVet>> currentPatient;
};
