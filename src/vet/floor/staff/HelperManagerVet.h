// The board where the staff of the veterinary hospital find their next job.
#pragma once
#include "mechanics/staff/StaffBoard.h"

class HelperManagerVet final : public StaffBoard {
public:
    std::vector<float> loaderSpeedLevels;  // set by the scene; metres a second

    const std::vector<float>& LoaderSpeeds() const override { return loaderSpeedLevels; }

protected:
    bool IsBefore(const RoomObjectBase& one, const RoomObjectBase& other,
                  const HelperBase& helper) const override;
};
