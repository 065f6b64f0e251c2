// The wallet in the medical and the beauty hospital.
#pragma once
#include "mechanics/money/WalletBase.h"

class CurrencyManager : public WalletBase, public Single<CurrencyManager> {
public:
    // ---- Buttons of the developer mode; without it they do nothing
    void moneyHack();
    void gemHack();
    void tokenHack();
    void LevelEndGem();

    void OnCreated() override;
};
