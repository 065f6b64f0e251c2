// A bed under warm lamps.
#pragma once
#include "engine/Component.h"

class Patient;

class TanningAreaBed : public Component {
public:
    void SendPatientThisToyVoid(Patient& patient) {}
};
