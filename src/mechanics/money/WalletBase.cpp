#include "mechanics/money/WalletBase.h"

#include <algorithm>
#include <limits>

#include "engine/DeveloperMode.h"
#include "engine/Report.h"
#include "mechanics/progress/SaveBase.h"
#include "mechanics/screen/HudBase.h"
#include "services/EventManager.h"

int WalletBase::Sum(int balance, int value, bool isHeldAtZero) {
    using Limits = std::numeric_limits<int>;
    int64_t least = isHeldAtZero ? 0 : Limits::min();
    return int(std::clamp(int64_t(balance) + value, least, int64_t(Limits::max())));
}

// ---- Life

void WalletBase::OnCreated() {
    Hospital().Enter(*this);
    LoadBalances();
}

void WalletBase::LoadBalances() {
    const SaveBase& save = Hospital().Save();
    totalCurrency = Sum(save.LoadMoney(), 0, IsHeldAtZero());
    totalGem = Sum(save.LoadGem(), 0, IsHeldAtZero());
    totalToken = Sum(save.LoadToken(), 0);
    totalHearth = Sum(save.LoadHearth(), 0);
    totalEventAmmo = Sum(save.LoadEventAmmo(), 0);
    totalTickets = Sum(save.LoadTicket(), 0);
    totalEventAmmoMaterial = Sum(save.LoadEventAmmMaterial(), 0);
    if (totalEventAmmoMaterial < kMaterialOfOneAmmo) return;
    // With material that was in the air when the game was killed there may be enough for a charge.
    totalEventAmmo = Sum(totalEventAmmo, totalEventAmmoMaterial / kMaterialOfOneAmmo);
    totalEventAmmoMaterial %= kMaterialOfOneAmmo;
    save.SaveEventAmmo();
    save.SaveEventAmmoMaterial();
}

void WalletBase::OnStarted() {
    for (int currency = int(Currency::Money); currency < int(Currency::JourneyPoints); currency++)
        Hospital().Hud().ShowBalance(Currency(currency));
}

void WalletBase::Describe(Report& report) const {
    report("money", totalCurrency)("gems", totalGem)("tokens", totalToken)("hearts", totalHearth);
    report("tickets", totalTickets)("ammo", totalEventAmmo)("ammoMaterial", totalEventAmmoMaterial);
}

// ---- Changes

int& WalletBase::Total(Currency currency) {
    static constexpr int WalletBase::* kTotals[] = {
        nullptr,
        &WalletBase::totalCurrency,
        &WalletBase::totalGem,
        &WalletBase::totalToken,
        &WalletBase::totalHearth,
        &WalletBase::totalTickets,
        &WalletBase::totalEventAmmo,
        &WalletBase::totalEventAmmoMaterial,
    };
    return this->*kTotals[size_t(currency)];
}

int WalletBase::Balance(Currency currency) const { return const_cast<WalletBase*>(this)->Total(currency); }

void WalletBase::Change(Currency currency, int value) {
    if (currency == Currency::Material) return UpdateEventAmmoMaterial(value, {});
    bool mayBeOwed = currency == Currency::Money || currency == Currency::Gems;
    int& total = Total(currency);
    total = Sum(total, value, !mayBeOwed || IsHeldAtZero());
    Hospital().Hud().ShowBalance(currency);
    Hospital().Save().SaveBalance(currency);
    OnBalanceChanged(currency);
}

void WalletBase::UpdateEventAmmoMaterial(int value, std::string_view source) {
    totalEventAmmoMaterial = Sum(totalEventAmmoMaterial, value);
    int made = totalEventAmmoMaterial / kMaterialOfOneAmmo;
    totalEventAmmoMaterial %= kMaterialOfOneAmmo;
    Hospital().Save().SaveEventAmmoMaterial();
    OnBalanceChanged(Currency::Material);
    for (int i = 0; i < made; i++) MakeAmmo();
    if (!source.empty())
        EventManager::IncomeTransactionEvent("WeaponAmmo", value, totalEventAmmoMaterial, "GhostHunting",
                                             source);
}

void WalletBase::MakeAmmo() {
    UpdateEventAmmo(1);
    EventManager::IncomeTransactionEvent("Weapon", 1, totalEventAmmo, "GhostHunting",
                                         "WeaponAmmoProgression");
    OnAmmoMade();
}

void WalletBase::Promise(Currency currency, int value) {
    int& open = promised[size_t(currency)];
    open = Sum(open, value);
    Hospital().Save().SaveBalance(currency);
}

void WalletBase::Deliver(Currency currency, int value) {
    int& open = promised[size_t(currency)];
    open = Sum(open, -value);
    if (currency != Currency::None) Change(currency, value);
}

void WalletBase::GrantGemsOnPigPurchased(float gemsAmount, std::string_view bankId) {
    int gems = int(gemsAmount);
    UpdateGem(gems);
    EventManager::IncomeTransactionEvent("Gem", gems, totalGem, "PiggyBank", bankId);
}

// ---- For developers

void WalletBase::LotteryHeartHack() {
    if (DeveloperMode::isOn) UpdateHearth(100);
}
void WalletBase::LotteryTicketHack() {
    if (DeveloperMode::isOn) UpdateTickets(100);
}
