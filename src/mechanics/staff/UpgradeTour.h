// After an upgrade of somebody hired the camera shows the player who got better, and what comes next.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class StaffPoint;

// Beside the upgrade point. The staff then make no show of their own.
class UpgradeTour : public Component {
public:
    std::vector<Ref<SceneObject>> unlocks;  // two or more; the second one grows out of the floor
    Ref<StaffPoint> helperUpgrade;

    void OnStarted() override;
    virtual void OnHelperUpgrade() { ShowUnlocks(0); }

protected:
    void ShowUnlocks(float longerAtFirst);  // seconds
};
