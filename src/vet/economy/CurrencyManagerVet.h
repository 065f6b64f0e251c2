// The wallet in the veterinary hospital, where the floor pays double for a while.
#pragma once
#include "mechanics/money/WalletBase.h"

class Label;
class Ring;

// Money and gems may be owed here: whoever takes them asks first whether there are enough.
class CurrencyManagerVet final : public WalletBase, public Single<CurrencyManagerVet> {
public:
    // ---- Double money. It ends with the scene.
    bool Money2x = false;
    float timer2x = 0, currentTimer = 0;  // seconds: all of them, and those that are left
    bool timerActive = false;             // the badge counts down
    Ref<SceneObject> TimerParent;         // the badge
    Ref<Label> Timer2xText;
    Ref<Ring> Timer2xFill;

    void Start2xMoney(float time);
    int MoneyFactor() const override { return Money2x ? 2 : 1; }

    // ---- Buttons of the developer mode; without it they do nothing
    void moneyHack();
    void gemHack();
    void gem100();

    void OnCreated() override;
    void OnFrame() override;
    void Describe(Report& report) const override;

protected:
    bool IsHeldAtZero() const override { return false; }

private:
    Routine EndDoubleMoney();
    void CountDown();

    RunningRoutine doubleMoney;
};
