// Where pets are operated on, or give birth.
#pragma once
#include "mechanics/rooms/SurgeryPointBase.h"

class PatientVet;

class SurgeryPointVet final : public SurgeryPointBase {
public:
    std::vector<Ref<PatientVet>> currentPatient;

    void Open(PatientVet& patient);  // empty ring, bubble up
    const SceneObject* PlaceOfPatient() const override;

    void OnCreated() override;

protected:
    const WorkFeel& Feel() const override;
    void Began(Worker who) override;
    void Paused(Worker who) override;
    void HealEffect(bool on) override;
    void EndTreatment(Worker who) override;
};
