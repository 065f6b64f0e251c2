// After the first upgrade of a helper the player is shown what comes next.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class HelperUpgrade;

// Beside the upgrade point. The helper then makes no show of its own.
class FirstHelperUpgrade final : public Component {
public:
    std::vector<Ref<SceneObject>> unlocks;  // two or more; the second is shown once a profile
    Ref<HelperUpgrade> helperUpgrade;

    void OnStarted() override;
    void OnHelperUpgrade();
};
