// Lets a loader carry more and walk faster.
#pragma once
#include "mechanics/staff/AreaStaffPoint.h"

class Loader;

class LoaderUpgrade final : public AreaStaffPoint {
public:
    Ref<Loader> loaderForUpgrade;  // set by the scene

    const PaySettings& Settings() const override;

protected:
    std::string StaffName() const override;
    const char* PiggySpot() const override { return "LoaderUpgrade"; }
    void RaiseLevels() override;
};
