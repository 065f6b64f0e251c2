// The player's money and other currencies.
#pragma once
#include <string_view>

#include "engine/Component.h"
#include "mechanics/RunningHospital.h"

// Balances are changed through the operations only: each shows itself on the HUD and is stored at once.
class WalletBase : public Component {
public:
    static constexpr int kOrder = -500;
    int totalCurrency = 0;  // money of this hospital; the others are shared by all three
    int totalGem = 0, totalToken = 0, totalHearth = 0, totalTickets = 0;
    int totalEventAmmo = 0, totalEventAmmoMaterial = 0;

    virtual void UpdateCurrency(int value) { totalCurrency += value; }
    virtual void UpdateGem(int value) { totalGem += value; }
    virtual void UpdateToken(int value) { totalToken += value; }
    virtual void UpdateHearth(int value) { totalHearth += value; }
    virtual void UpdateTickets(int value) { totalTickets += value; }
    virtual void UpdateEventAmmo(int value) { totalEventAmmo += value; }
    virtual void UpdateEventAmmoMaterial(int value, std::string_view source) {
        totalEventAmmoMaterial += value;
    }
    bool CheckCanBuy(int value) const { return totalCurrency >= value; }

    void OnCreated() override { Hospital().Enter(*this); }
};
