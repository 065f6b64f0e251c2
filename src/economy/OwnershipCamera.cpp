#include "economy/OwnershipCamera.h"

#include "mechanics/money/OwnershipBase.h"

void OwnershipCamera::OnStarted() {
    if (roomOwnership) roomOwnership->OnBoughtOwnership.Add(this, [this] { Run(Show()); });
}

bool OwnershipCamera::VisitsEach() const { return Hospital().Index() == kBeautyHospital; }

Routine OwnershipCamera::Show() {
    constexpr float kGateSeconds = 2;  // until the gate of a new department stands open
    bool visitsEach = VisitsEach(), isZone = roomOwnership->Kind().worth == PadKind::Worth::Zone;
    Tour tour;
    if (visitsEach) tour = Tour::Unveiling(unlockDatas);
    co_await Seconds(delay + (visitsEach && isZone ? kGateSeconds : 0));
    if (visitsEach)
        Hospital().Camera().ShowNewUnlocks(std::move(tour));
    else if (point)
        Hospital().Camera().ShowPoint({.target = point});
}
