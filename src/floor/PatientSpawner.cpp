#include "floor/PatientSpawner.h"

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
