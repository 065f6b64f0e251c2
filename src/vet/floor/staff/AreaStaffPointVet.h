// What the upgrade points for loaders, waiters and play helpers share.
#pragma once
#include "mechanics/AreaStaffPoint.h"

class AreaStaffPointVet : public AreaStaffPoint {
protected:
    void RaiseStaff() override;
};
