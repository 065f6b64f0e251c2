// The phone's motor. A desktop has none: there the calls are only kept, for tests and the console.
#pragma once
#include <array>
#include <cstddef>
#include <functional>

#include "engine/Event.h"

enum class HapticPreset {
    Selection,
    Success,
    Warning,
    Failure,
    LightImpact,
    MediumImpact,
    HeavyImpact,
    RigidImpact,
    SoftImpact,
    None
};

struct HapticCall {
    HapticPreset preset = HapticPreset::None;
    int milliseconds = 0;  // of a plain vibration; 0: the preset's own pattern
    bool operator==(const HapticCall&) const = default;
};

class Haptics {
public:
    static Haptics& Get();

    bool isActive = true;                          // off: nothing is felt and nothing recorded
    std::function<void(const HapticCall&)> motor;  // set on a phone

    int CallCount() const { return count; }
    // The newest is 0. Only the last few are kept.
    const HapticCall& Recent(int age) const { return calls[size_t(count - 1 - age) % calls.size()]; }

    void Play(HapticPreset preset) {
        if (preset != HapticPreset::None) Send({preset, 0});
    }
    void Vibrate(int milliseconds) {
        if (milliseconds > 0) Send({HapticPreset::None, milliseconds});
    }
    void Clear() { count = 0; }

private:
    void Send(HapticCall call) {
        if (!isActive) return;
        calls[size_t(count++) % calls.size()] = call;
        if (motor) motor(call);
    }

    std::array<HapticCall, 64> calls{};
    int count = 0;
};

inline Haptics& Haptics::Get() {
    static PerRun<Haptics> haptics;
    return *haptics;
}
