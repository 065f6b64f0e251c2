// On the badge with a rich visitor's patience: a press shows where they wait.
#pragma once
#include "engine/interface/Button.h"
#include "mechanics/guests/VipManagerBase.h"

class VIPButton final : public Component {
public:
    Ref<VipManagerBase> vipManager;

    void OnCreated() override {
        Object().Need<Button>().SetClick(this, [this] { vipManager->ShowVIP(); });
    }
};
