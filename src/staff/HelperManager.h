// The board where the staff of the medical and the beauty hospital find their next job.
#pragma once
#include "mechanics/staff/StaffBoard.h"

class HelperManager final : public StaffBoard {
protected:
    bool IsBefore(const RoomObjectBase& one, const RoomObjectBase& other,
                  const HelperBase& helper) const override;
};
