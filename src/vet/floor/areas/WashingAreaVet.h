// The washing hall of the veterinary hospital.
#pragma once
#include "mechanics/guests/OwnCustomers.h"
#include "mechanics/rooms/AttendedPlace.h"

class Particles;
class PatientVet;

// Owners of dirty pets have an entrance of their own and wait in a line. The first pet jumps into the tub as
// soon as somebody is there to wash it, and goes home clean and dressed up.
class WashingAreaVet final : public AttendedPlace, public Single<WashingAreaVet>, public OwnCustomers {
public:
    // ---- What the scene sets
    Ref<SceneObject> spawnPosition;  // where owners come from and leave to
    Ref<SceneObject> cleanPoint;     // in the tub
    Ref<Particles> cleanParticle;

    bool washing = false;  // one pet at a time

    void AdjustLine();

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

protected:
    const char* Service() const override { return "washing"; }
    int Bonus() const override;
    void Proceed() override { ShowWork(work.IsWorking()); }  // a wash runs on to its end
    void InviteCustomer() override;

private:
    void SpawnPatient();
    Routine StartWashing(Ref<PatientVet> patient);
    Routine WalkIn(Ref<PatientVet> patient, int place);
    void LeaveLine(const PatientVet* patient);
    Routine CleanAnimation(Ref<PatientVet> patient);
    Routine WashPet(Ref<PatientVet> patient);
    void SendPatientBack(PatientVet& patient);
    void EndWork();
};
