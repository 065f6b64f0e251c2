// Says whether the extensions of a hospital wait for what leads to them, or stay as the scene has them.
#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/StartOrder.h"

class UnlockExtension;

class UnlockExtensionManager final : public Component {
public:
    static constexpr int kOrder = StartOrder::Extensions;

    bool AB_TestActive = false;
    std::vector<Ref<UnlockExtension>> extensions;

    void OnCreated() override;
};
