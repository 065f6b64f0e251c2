// Says whether the extensions of a hospital wait for what leads to them, or stay as the scene has them.
#pragma once
#include <vector>

#include "engine/Component.h"

class UnlockExtension;

class UnlockExtensionManager final : public Component {
public:
    static constexpr int kOrder = -50;  // before the extensions and the pads

    bool AB_TestActive = false;
    std::vector<Ref<UnlockExtension>> extensions;

    void OnCreated() override;
};
