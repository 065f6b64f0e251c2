// The kinds of vibration that the game knows. Every one is played as a plain vibration of its own length.
#pragma once
#include "engine/sound/Haptics.h"

namespace Fendrel::Tremora {

using HapticTypes = ::HapticPreset;

class MMVibrationManager {
public:
    static void SetHapticsActive(bool status);
    static void Haptic(HapticTypes type);
    static void StopContinuousHaptic() {}  // no kind goes on by itself

private:
    static inline PerRun<bool> _vibrationsActive{true};
};

}  // namespace Fendrel::Tremora
