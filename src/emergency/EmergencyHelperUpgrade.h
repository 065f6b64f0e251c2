// Lets the emergency ward's nurse walk faster.
#pragma once
#include "mechanics/staff/AreaStaffPoint.h"

class EmergencyHelper;

class EmergencyHelperUpgrade final : public AreaStaffPoint {
public:
    Ref<EmergencyHelper> helperForUpgrade;  // set by the scene

    const PaySettings& Settings() const override;
    bool IsInEmergencyArea() const override { return true; }
    std::string GemSource() const override { return "EmergencyHelperUpgrade"; }

protected:
    std::string StaffName() const override;
    std::string PriceColumn() const override { return "cost_level" + std::to_string(upgradeLevel); }
    const char* PiggySpot() const override { return "EmergencyHelperUpgrade"; }
    bool IsPayable() const override;  // not during a wave
    void RaiseLevels() override;
};
