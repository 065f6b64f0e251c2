#include "economy/OwnershipCamera.h"

#include "economy/Ownership.h"
#include "mechanics/CameraDirector.h"
#include "mechanics/RunningHospital.h"

void OwnershipCamera::OnStarted() {
    if (roomOwnership) roomOwnership->OnBoughtOwnership.Add(this, [this] { Run(Show()); });
}

Routine OwnershipCamera::Show() {
    co_await Seconds(delay);
    if (!point) co_return;
    Trip trip;
    trip.target = point;
    Hospital().Camera().ShowPoint(trip);
}
