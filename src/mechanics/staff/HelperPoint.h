// Sells the next level of a nurse or a doctor.
#pragma once
#include "mechanics/staff/StaffPoint.h"

class HelperBase;

class HelperPoint : public StaffPoint {
public:
    Ref<HelperBase> helperForUpgrade;  // set by the scene

    PointFace Face() const override;
    std::string GemSource() const override { return "Helper" + std::to_string(index); }
    void OnCreated() override;

protected:
    std::string MakeKey() const override { return "UpgradeHelper" + Names(true); }
    const char* PiggySpot() const override { return "HelperUpgrade"; }
    void RaiseStaff() override;
};
