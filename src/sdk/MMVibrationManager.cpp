/*
 * Plays a kind of haptic as one vibration whose length comes from a table, as long as haptics are
 * switched on.
 */
#include "sdk/MMVibrationManager.h"

#include "engine/Log.h"
#include "sdk/ToolManager.h"

namespace Fendrel::Tremora {

void MMVibrationManager::SetHapticsActive(bool status) {
    Log::Info("[MMVibrationManager] Set haptics active : {}", status);
    _vibrationsActive = status;
}

void MMVibrationManager::Haptic(HapticTypes type) {
    static constexpr int milliseconds[] = {20, 20, 120, 120, 20, 120, 255, 255, 40};  // in their order
    // A kind beyond the nine entries plays nothing; a negative one would become a huge size_t and
    // is refused too.
    if (_vibrationsActive && size_t(type) < std::size(milliseconds))
        Qz::ToolManager::ShockPhoneTime(milliseconds[int(type)]);
}

}  // namespace Fendrel::Tremora
