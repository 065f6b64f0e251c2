// What a key does in a hospital, for those who build the game. The table is the list of them.
#pragma once
#include "engine/Component.h"

namespace Quillon::Extensions::DebugTools {

// Only there in developer mode.
class DeveloperKeys final : public Component {
public:
    void OnFrame() override;
};

}  // namespace Quillon::Extensions::DebugTools
