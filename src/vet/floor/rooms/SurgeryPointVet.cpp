#include "vet/floor/rooms/SurgeryPointVet.h"

#include "vet/floor/patients/PatientVet.h"

void SurgeryPointVet::OnCreated() {
    SurgeryPointBase::OnCreated();
    // A doctor whose ring nobody can see needn't take the time.
    work.changed.Add(this, [this](float) {
        if (fillImage && !fillImage->Object().IsShown() && work.IsWorking(Worker::Helper)) work.progress = 1;
    });
}

void SurgeryPointVet::Open(PatientVet& patient) {
    OpenAnew();
    currentPatient = {patient};
}

const SceneObject* SurgeryPointVet::PlaceOfPatient() const {
    return currentPatient.empty() || !currentPatient[0] ? nullptr : &currentPatient[0]->Object();
}

const WorkFeel& SurgeryPointVet::Feel() const {
    static constexpr WorkFeel feel{.sound = SoundEffects::Null, .makesBusy = true};
    return feel;
}

void SurgeryPointVet::HealEffect(bool on) {
    for (Ref<PatientVet> patient : currentPatient)
        if (patient) patient->HealEffect(on);
}
