// Makes a nurse or a doctor of the veterinary hospital faster.
#pragma once
#include "mechanics/staff/HelperPoint.h"

class HelperUpgradeVet final : public HelperPoint {
public:
    const PaySettings& Settings() const override;

protected:
    std::string PriceColumn() const override { return "cost_level_" + std::to_string(upgradeLevel); }
    void RaiseStaff() override;
};
