// From some steps away the player sees how much the tip collector would fetch.
#pragma once
#include "engine/SceneObject.h"

class TipCollector;

class TipHelperInfoCollider final : public Component {
public:
    OwnRef<TipCollector> _tipHelper;

    void OnZoneEnter(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
};
