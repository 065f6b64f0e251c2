// Where hearts are spent.
#pragma once
#include "engine/Component.h"

class LotteryShopManager : public Component, public Single<LotteryShopManager> {
public:
    void OnCreated() override { BecomeInstance(); }
    void SetButtonsSufficient() {}
};
