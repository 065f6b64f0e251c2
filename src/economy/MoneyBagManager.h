// Bags of money in the medical and the beauty hospital.
#pragma once
#include "economy/DollarBlast.h"
#include "mechanics/money/MoneyBagManagerBase.h"

class MoneyBagManager final : public MoneyBagManagerBase, public Single<MoneyBagManager> {
public:
    Ref<SceneObject> ammoObject;   // on the panel
    Ref<DollarBlast> dollarBlast;  // goes off around the player
    bool ammoPrizeActive = false;  // while ghosts are hunted, ammunition comes with the money

    float GetMoneyBagCooldown() const;
    bool MayOpen() const override;
    void OnCreated() override { BecomeInstance(); }

protected:
    const Rules& Rule() const override;
    double SecondsToNextBag() const override { return GetMoneyBagCooldown(); }
    void ShowMore() override;
    void PayMore() override;
    void Celebrate() override;
};
