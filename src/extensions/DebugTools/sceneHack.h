// Opens a scene at once, whatever the player has reached.
#pragma once
#include "engine/DeveloperMode.h"
#include "engine/World.h"

namespace Quillon::Extensions::DebugTools {

class sceneHack final : public Component {
public:
    int sceneIndex = 0;  // in the order of the build

    void loadScene() const {
        if (DeveloperMode::isOn) World::Get().Load(sceneIndex);
    }
};

}  // namespace Quillon::Extensions::DebugTools
