// The wheel of the ghost hunt.
#pragma once
#include "mechanics/WalletBase.h"

class LotteryManager : public Component, public Single<LotteryManager> {
public:
    void OnCreated() override {
        BecomeInstance();
        WalletBase::OnBalanceChanged.Add(this, [this](Currency currency) {
            if (currency != Currency::Tickets) return;
            SetSpinPriceText();
            LotteryNotifActive();
        });
    }
    void SetSpinPriceText() {}
    void LotteryNotifActive() {}
};
