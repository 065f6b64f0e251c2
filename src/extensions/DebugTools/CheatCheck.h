// Money and gems for one tap, on the HUD of those who build the game.
#pragma once
#include "engine/SceneObject.h"

namespace Quillon::Extensions::DebugTools {

// There unless the developer has put them away, on this phone for good.
class CheatCheck final : public Component {
public:
    Ref<SceneObject> MoneyCheat, GemCheat;

    static void SetCheatActive(bool isActive);

    void OnStarted() override;
    void Refresh() const;
};

}  // namespace Quillon::Extensions::DebugTools
