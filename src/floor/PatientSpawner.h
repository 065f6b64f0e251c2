// A line of patients who all need the same.
#pragma once
#include "mechanics/ReceptionLine.h"

class Patient;
class Room;

class PatientSpawner : public ReceptionLine {
public:
    enum class SpawnerType {
        Normal,
        Surgery,
        Pregnat,
        Breast,
        HairImplementation,
        BigButt,
        AntiAging,
        GenderTransform,
        Tanning,
        HairRemoval
    };

    SpawnerType spawnerType = SpawnerType::Normal;
    int count = 0;  // how many went to the chosen room before

    Routine SpawnPatient() override;
    Routine SpawnInstant();  // the first tutorial's patient
    Routine StartTaking();
    void setPatientType(Patient& patient) const;
    void AssignGoRoom();
    void SpawnMoney(Vector3 position, int value);
    void SpawnIncomeMoney(int amount);

protected:
    const LineSettings& Settings() const override;
};
