// The player's money and other currencies.
#pragma once
#include <array>
#include <string_view>

#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/StartOrder.h"
#include "mechanics/money/Currency.h"
#include "mechanics/progress/RunningHospital.h"

// Balances are changed through the operations only: each shows itself on the HUD and is stored at once.
// Nobody owes anything: spending more than there is leaves 0.
class WalletBase : public Component {
public:
    static constexpr int kOrder = StartOrder::Wallet;
    static constexpr int kMaterialOfOneAmmo = 20;

    static inline Event<Currency> OnBalanceChanged;
    static inline Event<> OnAmmoMade;

    int totalCurrency = 0;  // money of this hospital; the others are shared by all three
    int totalGem = 0, totalToken = 0, totalHearth = 0, totalTickets = 0;
    int totalEventAmmo = 0, totalEventAmmoMaterial = 0;

    void UpdateCurrency(int value) { Change(Currency::Money, value); }
    void UpdateGem(int value) { Change(Currency::Gems, value); }
    void UpdateToken(int value) { Change(Currency::Tokens, value); }
    void UpdateHearth(int value) { Change(Currency::Hearts, value); }
    void UpdateTickets(int value) { Change(Currency::Tickets, value); }
    void UpdateEventAmmo(int value) { Change(Currency::Ammunition, value); }
    // Every 20 pieces become one shot. `source` says where they came from; none: it isn't reported.
    void UpdateEventAmmoMaterial(int value, std::string_view source);

    void Change(Currency currency, int value);
    int Balance(Currency currency) const;

    // Flying money belongs to the player from the start: it is stored with the balance at once, so that no
    // killed game loses it, and counts on the HUD when it lands.
    void Promise(Currency currency, int value);
    void Deliver(Currency currency, int value);  // a part of what was promised
    int Promised(Currency currency) const { return promised[size_t(currency)]; }

    // Never past the largest number there is.
    static int Sum(int balance, int value, bool isHeldAtZero = true);

    bool CheckCanBuy(int value) const { return totalCurrency >= value; }
    // Two while the floor pays double.
    virtual int MoneyFactor() const { return 1; }
    void GrantGemsOnPigPurchased(float gemsAmount, std::string_view bankId);

    // ---- Buttons of the developer mode; without it they do nothing
    void LotteryHeartHack();
    void LotteryTicketHack();

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

protected:
    // Where it isn't, money and gems can go below 0: whoever takes them asks first.
    virtual bool IsHeldAtZero() const { return true; }

private:
    void LoadBalances();
    int& Total(Currency currency);
    void MakeAmmo();

    std::array<int, size_t(Currency::JourneyPoints)> promised{};
};
