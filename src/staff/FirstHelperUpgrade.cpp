#include "staff/FirstHelperUpgrade.h"

#include "mechanics/CameraDirector.h"
#include "staff/HelperUpgrade.h"

void FirstHelperUpgrade::OnStarted() {
    helperUpgrade->OnBought.Add(this, [this] { OnHelperUpgrade(); });
}

void FirstHelperUpgrade::OnHelperUpgrade() {
    if (unlocks.size() > 1 && unlocks[1] && unlocks[1]->IsShown()) {
        SceneObject* owner = unlocks[1]->Parent();
        if (!CameraDirector::AfterShow(owner ? owner->Name() : unlocks[1]->Name()))
            unlocks.erase(unlocks.begin() + 1);
    }
    Tour tour{.gap = kCloseGap, .extraWaitTimeForFirstObject = 0.5f};
    for (size_t i = 0; i < unlocks.size(); i++)
        tour.stops.push_back(
            {.unlockObject = unlocks[i], .doFollow = true, .unlockIndex = i == 1, .scale = i == 1});
    Hospital().Camera().ShowNewUnlocks(std::move(tour));
}
