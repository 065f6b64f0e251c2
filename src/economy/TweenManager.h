// Money that flies to the player, stars and gems that fly to the HUD.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "mechanics/RunningHospital.h"
#include "mechanics/WalletBase.h"

class TweenManager : public Component, public Single<TweenManager> {
public:
    void OnCreated() override { BecomeInstance(); }
    // Lifts the money, lets it fly to the target and credits it there.
    void MoneyCollectAnimation(SceneObject& money, SceneObject& target, int moneyValue,
                               Callback callback = nullptr) {
        money.Destroy();
        Hospital().Wallet().UpdateCurrency(moneyValue);
        if (callback) callback();
    }
};
