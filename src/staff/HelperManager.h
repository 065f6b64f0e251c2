// The board where the staff of the medical and the beauty hospital find their next job.
#pragma once
#include "mechanics/StaffBoard.h"

class HelperManager final : public StaffBoard, public Single<HelperManager> {
public:
    using Single<HelperManager>::Instance;

    void OnCreated() override;

protected:
    bool IsBefore(const RoomObjectBase& one, const RoomObjectBase& other,
                  const HelperBase& helper) const override;
};
