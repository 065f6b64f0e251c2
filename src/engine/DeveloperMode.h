// Cheat keys, debug menus and the console answer only to those who build the game.
#pragma once
#include "engine/Clock.h"
#include "engine/Event.h"

struct DeveloperMode {
    static inline PerRun<bool> isOn;  // `--developer`

    // Steps of physics grow with the speed, so that a fast game hasn't more of them to take.
    static void SetGameSpeed(double scale) {
        constexpr double kUsualStep = 0.02;  // seconds
        Clock::Get().SetScale(scale);
        Clock::Get().SetPhysicsStepSeconds(Clock::Get().Scale() * kUsualStep);
    }
};
