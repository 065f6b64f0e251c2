// A part of the hospital that opens when everything that leads to it has been bought: a corridor, a new area.
#pragma once
#include <vector>

#include "mechanics/money/PayStation.h"

class UnlockExtension final : public Component {
public:
    std::vector<Ref<PayStation>> requirements;  // pads, upgrades of rooms and of staff

    int totalReqCount = 0, reqProgressCount = 0;
    bool progressIsDone = false;

    void CountRequirements();
    void ReqProgress();  // one more is unlocked, now or since an earlier day
    void CheckProgressIsDone();

    void OnShown() override;
    void Describe(Report& report) const override;
};
