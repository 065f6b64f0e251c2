// A line of patients who all need the same.
#pragma once
#include "mechanics/ReceptionLine.h"

class Patient;
class Room;

// One fee pays for all the places of a room: whoever follows the first one into the same room is their
// companion.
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
    Routine SpawnInstant() override;
    Routine StartTaking();
    void setPatientType(Patient& patient) const;
    void AssignGoRoom();
    void SpawnMoney(Vector3 position, int value);

protected:
    const LineSettings& Settings() const override;
    DeskBase* Desk() const override;
    void SpawnIncomeMoney(int amount) override { SpawnMoney(PaymentPlace(), amount); }
    bool PaysPassiveIncome() const override;

private:
    Routine WalkIn(float speed);
    void StartRing(Room& room, double seconds, Vector3 payAt);
    void Send(Room& room, Patient& patient);
};
