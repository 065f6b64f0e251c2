// The pads that sell the next level of somebody hired.
#pragma once
#include "mechanics/money/UpgradePoint.h"

class StaffWalker;

class StaffPoint : public UpgradePoint {
public:
    static inline Event<std::string_view> OnStaffRaised;  // told what the piggy bank calls it

    void UpgradeHelper(bool fromMoney) { Finish(fromMoney); }

    void OnCreated() override { prefKey = MakeKey(); }

protected:
    virtual std::string MakeKey() const = 0;    // the stored payment; scenes never rename these objects
    virtual const char* PiggySpot() const = 0;  // what the piggy bank calls it
    virtual void RaiseStaff() = 0;
    void Complete(bool fromMoney) override;
    std::string Names(bool parentFirst) const;
};
