// The wheel of the ghost hunt.
#pragma once
#include "engine/Component.h"

class LotteryManager : public Component, public Single<LotteryManager> {
public:
    void OnCreated() override { BecomeInstance(); }
    void SetSpinPriceText() {}
    void LotteryNotifActive() {}
};
