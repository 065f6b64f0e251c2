#include "emergency/AmbulanceTimer.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "emergency/EmergencyArea.h"
#include "engine/Clock.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "engine/Tween.h"
#include "engine/interface/Label.h"
#include "services/MervikVibration.h"
#include "services/SoundManager.h"

void AmbulanceTimer::ActiveTimer(float second) {
    currentTimer = second;
    timerActive = true;
    timerInt = -1;
    Stop(countdown);
    countdown = Run(CountDown());
}

void AmbulanceTimer::Deactivate() {
    timerActive = false;
    Stop(countdown);
    for (const auto& label : timers)
        if (label) label->SetText("");
}

void AmbulanceTimer::TextUpdate(float time) {
    int seconds = int(std::nearbyint(std::max(time, 0.0f)));
    std::string text = fmt::format("{:02}:{:02}", seconds / 60, seconds % 60);
    for (const auto& label : timers)
        if (label) label->SetText(text);
    if (PanelUITimer) PanelUITimer->SetText(text);
}

Routine AmbulanceTimer::CountDown() {
    int shown = -1;
    while (timerActive) {
        int rounded = int(std::nearbyint(currentTimer));
        if (std::exchange(shown, rounded) != rounded) TextUpdate(currentTimer);
        co_await NextFrame();
        currentTimer -= float(Clock::Get().FrameSeconds());
        if (currentTimer <= 0) break;
        if (int second = int(currentTimer); std::exchange(timerInt, second) != second) SecondBegins(second);
    }
    if (!timerActive) co_return;
    SoundManager::Pause(SoundEffects::Countdown);
    timerActive = false;
    if (auto* area = EmergencyArea::Instance()) area->CountDownEnded();
}

void AmbulanceTimer::SecondBegins(int second) {
    constexpr int kHurry = 10, kPulse = 9, kBeatEvery = 5;
    auto* area = EmergencyArea::Instance();
    if (second == countdownSoundLimit) SoundManager::Play(SoundEffects::Countdown);
    if (second == kHurry && area) area->BedWarning();
    if (second == kPulse) {
        Run(CountDownHaptic());
        for (const auto& thing : {hourGlass, siren})
            if (thing)
                ShakeRotation(
                    *thing, 11,
                    {.strength = Vector3(8), .vibrations = 55, .isHarmonic = true, .fadesOut = false});
    }
    if (second % kBeatEvery == 0) Beat();
}

void AmbulanceTimer::Beat() const {
    if (!timerTM) return;
    constexpr float kLarge = 1.5f;
    SceneObject& label = timerTM->Object();
    Sequence(label)
        .Append(ScaleTo(label, kLarge, 0.3).With(Ease::OutSine))
        .Append(ScaleTo(label, kUsualSize, 0.2).With(Ease::InSine));
}

// For who stands in the middle of it.
Routine AmbulanceTimer::CountDownHaptic() {
    while (timerActive) {
        auto* area = EmergencyArea::Instance();
        if (area && area->playerIn) MervikVibration::VibrateLight();
        co_await Seconds(1);
    }
}

void AmbulanceTimer::Describe(Report& report) const {
    report("timerActive", timerActive)("seconds", currentTimer);
}
