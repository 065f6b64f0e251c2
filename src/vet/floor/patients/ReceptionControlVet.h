// The reception desk of the veterinary hospital, with a line for each kind of patients.
#pragma once
#include "mechanics/guests/DeskBase.h"

class ReceptionControlVet final : public DeskBase, public Single<ReceptionControlVet> {
public:
    using Single<ReceptionControlVet>::Instance;

    void OnCreated() override;

protected:
    int GetPatientType() const override;
};
