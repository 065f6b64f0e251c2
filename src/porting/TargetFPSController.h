// Sixty frames a second are enough: a quicker display would only empty the battery sooner.
#pragma once
#include "engine/Component.h"
#include "engine/Event.h"

namespace Kx {

class TargetFPSController final : public Component {
public:
    static inline PerRun<int> targetFrameRate{60};
    static inline PerRun<bool> runInBackground;

    void OnCreated() override { targetFrameRate = 60, runInBackground = false; }
};

}  // namespace Kx
