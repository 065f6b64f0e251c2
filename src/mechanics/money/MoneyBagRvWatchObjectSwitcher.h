// Parts of the bag's panel that depend on whether a video is left.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class MoneyBagManagerBase;

class MoneyBagRvWatchObjectSwitcher final : public Component {
public:
    Ref<MoneyBagManagerBase> manager;
    std::vector<Ref<SceneObject>> objectsDefault, objectsNoWatchAvailable;

    void RefreshViews() const;
    void OnShown() override { RefreshViews(); }
};
