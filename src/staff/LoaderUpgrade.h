// Lets a loader carry more and walk faster.
#pragma once
#include "mechanics/StaffPoint.h"

class Loader;

class LoaderUpgrade final : public StaffPoint {
public:
    Ref<Loader> loaderForUpgrade;  // set by the scene

    const PaySettings& Settings() const override;
    PointFace Face() const override { return {"lightning", "升级员工"}; }
    void OnCreated() override;

protected:
    std::string MakeKey() const override { return "UpgradeHelper" + Names(false); }
    std::string PriceColumn() const override { return "cost_level_" + std::to_string(upgradeLevel); }
    const char* PiggySpot() const override { return "LoaderUpgrade"; }
    void RaiseStaff() override;
};
