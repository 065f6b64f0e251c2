// The older kind of line in the medical and the beauty hospital.
#pragma once
#include "mechanics/KindLine.h"

class Patient;

class PatientSpawner : public KindLine {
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

    Routine SpawnInstant();  // the first tutorial's patient
    void setPatientType(Patient& patient) const;

protected:
    const LineSettings& Settings() const override;
    PatientBase* Welcome() override;
    RoomBase* FreeRoom() const override;
    float TurnsOf(int places) const override { return places == 3 ? 2.7f : float(places); }
    double RingSeconds(int places) const override { return TakingSeconds() * places / TurnsOf(places); }
    int FeeOf(const RoomBase& room) const override;
    void Pay(Vector3 position, int fee) override { SpawnMoney(position, fee); }
    void GiveWish(PatientBase& patient, RoomBase& room) override;
    void SendInto(RoomBase& room, PatientBase& patient) override;
    void TellTutorial() override;
};
