// Lets the cleaner of the sun beds walk faster.
#pragma once
#include "mechanics/StaffPoint.h"

class TanningAreaHelper;

class TanninAreaHelperUpgrade final : public StaffPoint {
public:
    Ref<TanningAreaHelper> helperForUpgrade;  // set by the scene

    const PaySettings& Settings() const override;
    PointFace Face() const override { return {"sun", "升级员工"}; }
    std::string GemSource() const override { return "FarmerUpgrade"; }
    void OnCreated() override;

protected:
    std::string MakeKey() const override { return "UpgradeHelper" + Names(false); }
    std::string PriceColumn() const override { return "cost_level_" + std::to_string(upgradeLevel); }
    std::string OfferArea() const override { return {}; }
    const char* PiggySpot() const override { return ""; }  // it gives nothing for this
    void RaiseStaff() override;
};
