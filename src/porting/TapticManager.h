// Vibrations by what they say. `tapticOn` silences all of them.
#pragma once
#include "engine/Event.h"
#include "porting/Platform.h"

namespace Kx {

class TapticManager {
public:
    static inline PerRun<bool> tapticOn{true};

    struct Pattern {
        int milliseconds;  // 0: the phone's usual vibration
        void operator()() const {
            if (!tapticOn) return;
            milliseconds ? Platform::ShockPhoneTime(milliseconds) : Platform::ShockPhone();
        }
    };
    static constexpr Pattern Warning{0}, Failure{0}, Success{0}, Heavy{0}, Default{0}, Vibrate{0};
    static constexpr Pattern Light{15}, LittleLight{10}, Medium{50}, Selection{6};

    static constexpr auto& ShockPhone = Platform::ShockPhone;
    static constexpr auto& ShockPhoneTime = Platform::ShockPhoneTime;
};

}  // namespace Kx
