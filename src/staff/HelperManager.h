// The board where the staff of the medical and the beauty hospital find their next job.
#pragma once
#include "mechanics/StaffBoard.h"

class Helper;
class RoomObject;

class HelperManager final : public JobBoard<Helper, RoomObject>, public Single<HelperManager> {
public:
    using Single<HelperManager>::Instance;

    void NotifyHelpersForJob() override;

    void OnCreated() override;
    void Describe(Report& report) const override;

protected:
    bool IsBefore(const RoomObject& one, const RoomObject& other, const Helper& helper) const override;
};
