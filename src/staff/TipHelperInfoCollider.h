// From some steps away the player sees what the tip collector would fetch.
#pragma once
#include "engine/SceneObject.h"

class TipHelper;

class TipHelperInfoCollider final : public Component {
public:
    Ref<TipHelper> _tipHelper;

    void OnZoneEnter(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void OnCloned(const CloneMap& copies) override;
};
