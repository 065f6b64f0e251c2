// Lets the cleaner of the play field walk faster.
#pragma once
#include "vet/floor/staff/AreaStaffPointVet.h"

class PlayAreaHelper;

class PlayAreaHelperUpgrade final : public AreaStaffPointVet {
public:
    Ref<PlayAreaHelper> helperForUpgrade;  // set by the scene

    const PaySettings& Settings() const override;
    std::string GemSource() const override { return "PlayerAreaHelper" + std::to_string(index); }

protected:
    std::string StaffName() const override;
    void RaiseLevels() override;
};
