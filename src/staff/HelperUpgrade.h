// Makes a nurse or a doctor faster.
#pragma once
#include "mechanics/staff/HelperPoint.h"

class HelperUpgrade final : public HelperPoint {
public:
    const PaySettings& Settings() const override;
    std::vector<std::string> PriceColumns() const override;

protected:
    std::string PriceColumn() const override;
    void RaiseStaff() override;
};
