// Bags of money in the veterinary hospital.
#pragma once
#include "mechanics/money/MoneyBagManagerBase.h"

class MoneyBagManagerVet final : public MoneyBagManagerBase, public Single<MoneyBagManagerVet> {
public:
    void OnCreated() override { BecomeInstance(); }

protected:
    const Rules& Rule() const override;
    double SecondsToNextBag() const override { return 25; }
    bool IsGift() const override;  // a beginner's first one, where that is tested
    void PayMore() override;
};
