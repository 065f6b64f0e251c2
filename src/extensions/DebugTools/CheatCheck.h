// Money and gems for one tap, on the HUD of those who build the game.
#pragma once
#include "engine/SceneObject.h"

namespace Quillon::Extensions::DebugTools {

class CheatCheck final : public Component {
public:
    Ref<SceneObject> MoneyCheat, GemCheat;

    void OnStarted() override;
    void Refresh() const;
};

// Each scene decides anew whether there are such buttons.
class CheatChecker final : public Component {
public:
    bool isCheatActive = false;

    void OnStarted() override;
};

}  // namespace Quillon::Extensions::DebugTools
