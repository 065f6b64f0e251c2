// Makes a nurse or a doctor faster.
#pragma once
#include "mechanics/StaffPoint.h"

class Helper;

class HelperUpgrade final : public StaffPoint {
public:
    Ref<Helper> helperForUpgrade;  // set by the scene

    const PaySettings& Settings() const override;
    PointFace Face() const override;
    void OnCreated() override;

protected:
    std::string MakeKey() const override { return "UpgradeHelper" + Names(true); }
    std::string PriceColumn() const override;
    const char* PiggySpot() const override { return "HelperUpgrade"; }
    void RaiseStaff() override;
};
