// The collector who picks up tips for a while.
#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "mechanics/TipManagerBase.h"

class TipHelperManager : public TipManagerBase, public Single<TipHelperManager> {
public:
    std::vector<Ref<SceneObject>> VIPList;  // notes thrown by a VIP, waiting to be collected

    void OnCreated() override { BecomeInstance(); }
};
