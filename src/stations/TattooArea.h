// The tattoo chair in the hall.
#pragma once
#include "engine/Component.h"

class Patient;

class TattooArea : public Component, public Single<TattooArea> {
public:
    int patientInLine = 0;

    void OnCreated() override { BecomeInstance(); }
    void SendCustomerHere(Patient& patient) {}
};
