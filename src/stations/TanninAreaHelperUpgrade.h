// Lets the cleaner of the sun beds walk faster.
#pragma once
#include "mechanics/staff/AreaStaffPoint.h"

class TanningAreaHelper;

class TanninAreaHelperUpgrade final : public AreaStaffPoint {
public:
    Ref<TanningAreaHelper> helperForUpgrade;  // set by the scene

    const PaySettings& Settings() const override;
    PointFace Face() const override { return {"sun", "升级员工"}; }
    std::string GemSource() const override { return "FarmerUpgrade"; }

protected:
    std::string StaffName() const override;
    std::string OfferArea() const override { return {}; }
    void RaiseLevels() override;
};
