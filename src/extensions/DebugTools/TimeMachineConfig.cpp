/*
 * Changes the game's speed in steps or directly and remembers the previous speed for TogglePause.
 */
#include "extensions/DebugTools/TimeMachineConfig.h"

#include <algorithm>

#include "engine/DeveloperMode.h"

namespace Quillon::Extensions::DebugTools {

std::span<const AssetField> TimeMachineConfig::Fields() {
    static constexpr AssetField fields[] = {Field<&TimeMachineConfig::smallEffectorCoefficient>,
                                            Field<&TimeMachineConfig::bigEffectorCoefficient>};
    return fields;
}

void TimeMachineConfig::SetTimeScale(bool isSmallButton, bool isPositive) {
    float step = isSmallButton ? smallEffectorCoefficient : bigEffectorCoefficient;
    // Starts from the clock, which others may have set, not from currentTimeScale. The limits turn
    // 0.05 minus 0.1 into 0.
    float now = float(Clock::Get().Scale());
    SetTimeScale(std::clamp(isPositive ? now + step : now - step, 0.0f, kFastest));
}

void TimeMachineConfig::SetTimeScale(float timeScale) {
    lastTimeScale = currentTimeScale;
    currentTimeScale = timeScale;
    DeveloperMode::SetGameSpeed(timeScale);
    // Comes last, so listeners find the new scale in place.
    OnTimeScaleChange();
}

void TimeMachineConfig::TogglePause() {
    // Setting 0 twice leaves 0 as the last scale; 1 then ends the pause.
    float before = lastTimeScale > 0 ? lastTimeScale : 1;
    SetTimeScale(currentTimeScale != 0 ? 0 : before);
}

}  // namespace Quillon::Extensions::DebugTools
