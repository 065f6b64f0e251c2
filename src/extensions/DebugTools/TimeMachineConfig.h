// Hurries the game, slows it down or stops it.
#pragma once
#include "engine/AssetField.h"
#include "engine/Event.h"

namespace Quillon::Extensions::DebugTools {

struct TimeMachineConfig {
    static constexpr const char* kName = "TimeMachineConfig";
    static constexpr float kFastest = 100;

    float smallEffectorCoefficient = 0.1f, bigEffectorCoefficient = 1;  // of the two pairs of buttons
    float currentTimeScale = 1, lastTimeScale = 1;
    Event<> OnTimeScaleChange;

    void SetTimeScale(bool isSmallButton, bool isPositive);
    void SetTimeScale(float timeScale);
    void TogglePause();

    static std::span<const AssetField> Fields();
};

}  // namespace Quillon::Extensions::DebugTools
