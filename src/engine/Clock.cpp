#include "engine/Clock.h"

#include <algorithm>

Clock& Clock::Get() {
    static Clock clock;
    return clock;
}

void Clock::SetScale(double newScale) { scale = std::clamp(newScale, 0.0, 100.0); }

void Clock::SetPhysicsStepSeconds(double seconds) {
    if (seconds > 0) physicsStep = seconds;
}

void Clock::BeginFrame(double seconds) {
    realFrameSeconds = seconds;
    realSeconds += seconds;
    frameSeconds = gameFrameSeconds = std::min(seconds, 0.1) * scale;
    gameSeconds += gameFrameSeconds;
    physicsDebt += gameFrameSeconds;
}

bool Clock::TakePhysicsStep() {
    if (physicsDebt < physicsStep - kSliver) return false;
    physicsDebt -= physicsStep;
    return true;
}
