// Keys for those who build the game. They work in hospitals, and the table is the list of them.
#pragma once
#include "engine/Component.h"

namespace Quillon::Extensions::DebugTools {

// Only there in developer mode.
class DeveloperKeys final : public Component {
public:
    void OnFrame() override;
};

}  // namespace Quillon::Extensions::DebugTools
