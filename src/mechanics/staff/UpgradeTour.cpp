#include "mechanics/staff/UpgradeTour.h"

#include "mechanics/screen/CameraDirector.h"
#include "mechanics/staff/StaffPoint.h"

void UpgradeTour::OnStarted() {
    helperUpgrade->OnBought.Add(this, [this] { OnHelperUpgrade(); });
}

void UpgradeTour::ShowUnlocks(float longerAtFirst) {
    Tour tour{.gap = kCloseGap, .extraWaitTimeForFirstObject = longerAtFirst};
    for (size_t i = 0; i < unlocks.size(); i++)
        tour.stops.push_back(
            {.unlockObject = unlocks[i], .doFollow = true, .unlockIndex = i == 1, .scale = i == 1});
    Hospital().Camera().ShowNewUnlocks(std::move(tour));
}
