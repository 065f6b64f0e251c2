// A bed of the emergency area.
#pragma once
#include "engine/Component.h"

class Patient;

class EmergencyBed : public Component {
public:
    Ref<Patient> currentPatient;
};
