// Sprays whoever walks through. Patients stop shivering.
#pragma once
#include "engine/Physics.h"
#include "engine/drawing/Particles.h"
#include "floor/Patient.h"
#include "floor/PatientAnimatonsTrigger.h"

class DisinfectDoor final : public Component {
public:
    Ref<Particles> p1;

    void OnZoneEnter(Collider& other) override {
        bool isPatient = other.Layer() == Layer::Disinfection;
        if (!isPatient && other.Layer() != Layer::Player) return;
        if (p1) p1->Play();
        Patient* patient = isPatient ? other.Object().GetInParents<Patient>() : nullptr;
        if (patient && patient->patientAnimationTrigger) patient->patientAnimationTrigger->Shake = false;
    }
};
