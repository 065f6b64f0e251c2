// Keys that hurry the game where no wallet looks after the speed keys: on the map, and while loading.
#pragma once
#include "engine/DeveloperMode.h"
#include "engine/Input.h"
#include "mechanics/progress/RunningHospital.h"

namespace Quillon::Extensions::DebugTools {

class EditorCheats final : public Component {
public:
    void OnFrame() override {
        struct SpeedKey {
            char key;
            double scale;
        };
        constexpr SpeedKey kKeys[] = {{'1', 1}, {'3', 2}, {'5', 3}, {'9', 4}};  // the last one held counts
        if (!DeveloperMode::isOn || Hospital().IsOpen()) return;
        for (SpeedKey one : kKeys)
            if (Input::IsKeyHeld(Key(one.key))) DeveloperMode::SetGameSpeed(one.scale);
    }
};

}  // namespace Quillon::Extensions::DebugTools
