// Bags of money in the medical and the beauty hospital.
#pragma once
#include "mechanics/MoneyBagManagerBase.h"

class MoneyBagManager final : public MoneyBagManagerBase, public Single<MoneyBagManager> {
public:
    bool ammoPrizeActive = false;  // while ghosts are hunted, ammunition comes with the money

    float GetMoneyBagCooldown() const;
    void OnCreated() override { BecomeInstance(); }

protected:
    const Rules& Rule() const override;
    double SecondsToNextBag() const override { return GetMoneyBagCooldown(); }
    void ShowFace() override;
    void PayExtras() override;
};
