#include "vet/floor/rooms/SurgeryPointVet.h"

#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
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
    return currentPatient.empty() || !currentPatient[0] ? nullptr : currentPatient[0]->pet.Get();
}

static void ShowTreating(Worker who, bool treats) {
    if (who == Worker::Player) Hospital().Player().ShowTreating(treats);
}

void SurgeryPointVet::Began(Worker who) {
    SurgeryPointBase::Began(who);
    ShowTreating(who, true);
}

void SurgeryPointVet::Paused(Worker who) {
    SurgeryPointBase::Paused(who);
    ShowTreating(who, false);
}

void SurgeryPointVet::EndTreatment(Worker who) {
    ShowTreating(who, false);
    currentPatient.clear();
}

const WorkFeel& SurgeryPointVet::Feel() const {
    static constexpr WorkFeel feel{.sound = SoundEffects::Null, .makesBusy = true};
    return feel;
}

void SurgeryPointVet::HealEffect(bool on) {
    for (Ref<PatientVet> patient : currentPatient)
        if (patient) patient->HealEffect(on);
}
