#include "floor/PatientSpawner.h"

#include "guidance/TutorialManager.h"
#include "services/Pool.h"

const LineSettings& PatientSpawner::Settings() const {
    static constexpr LineSettings kSettings;
    return kSettings;
}

PatientBase* PatientSpawner::Welcome() {
    Patient* patient = Pool::Borrow<Patient>("Patient");
    if (!patient) return nullptr;
    setPatientType(*patient);
    if (patient->currentPatientType.isWheelChair) patient->HopInWheelChair();
    if (patient->currentPatientType.isScretcher) patient->HopInScretcher();
    return patient;
}

Routine PatientSpawner::SpawnInstant() {
    size_t before = patientList.size();
    co_await WalkIn(4);
    if (patientList.size() <= before) co_return;
    Patient& patient = static_cast<Patient&>(*patientList.back());
    patient.ChangeAgentSpeed(3, false);
    if (auto* tutorial = TutorialManager::Instance()) tutorial->firstPatient = patient;
}

void PatientSpawner::TellTutorial() {
    if (auto* tutorial = TutorialManager::Instance()) tutorial->waitingForReception = false;
}
