#include "emergency/EmergencyLights.h"

#include <utility>

#include "core/behaviours/EasyRotate.h"
#include "engine/Parts.h"
#include "engine/Tween.h"

void EmergencyLights::DarkMode(bool active) {
    constexpr float kDark = 0.8666667f;
    if (std::exchange(isDark, active) == active || !darkMode) return;
    darkMode->Object().Show();
    KillTweens(*darkMode);
    TweenField(*darkMode, darkMode->tint.a, active ? kDark : 0, 0.4)
        .With(Ease::Linear)
        .Then([veil = darkMode, active] { veil->Object().SetActive(active); });
}

void EmergencyLights::ActiveAlarms(bool value) {
    SetPace(1);
    for (const auto& alarm : alarms) SetShown(alarm, value);
}

void EmergencyLights::Hurry() { SetPace(3); }

void EmergencyLights::SetPace(float factor) {
    float change = factor / std::exchange(pace, factor);
    for (const auto& alarm : alarms)
        if (auto* turning = alarm ? alarm->Get<EasyRotate>() : nullptr) turning->angle *= change;
}
