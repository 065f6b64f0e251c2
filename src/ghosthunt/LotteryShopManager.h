// Where hearts are spent.
#pragma once
#include "mechanics/WalletBase.h"

class LotteryShopManager : public Component, public Single<LotteryShopManager> {
public:
    void OnCreated() override {
        BecomeInstance();
        WalletBase::OnBalanceChanged.Add(this, [this](Currency currency) {
            if (currency == Currency::Hearts && Object().IsShown()) SetButtonsSufficient();
        });
    }
    void SetButtonsSufficient() {}
};
