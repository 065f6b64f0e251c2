// The reception desk of the medical and the beauty hospital.
#pragma once
#include <vector>

#include "mechanics/guests/DeskBase.h"

class PatientSpawnerV2;

// Its lines bring patients for any room, unless it was given three lines of one kind each.
class ReceptionControl : public DeskBase, public Single<ReceptionControl> {
public:
    using Single<ReceptionControl>::Instance;

    bool isBeauty = true;                         // room-driven lines
    std::vector<Ref<PatientSpawnerV2>> spawners;  // served in this order

    bool IsSomebodyWaiting() const override;
    bool IsSomebodyTaken() const override;

    void OnCreated() override;
    void Describe(Report& report) const override;

protected:
    Routine SelectPatient() override;
    int GetPatientType() const override;
    bool CanTake() const override;
    void PlayerLeft() override;
};
