#include "mechanics/WalletBase.h"

#include <algorithm>
#include <limits>

#include "core/EventManager.h"
#include "economy/MoneyGemUICanvas.h"
#include "engine/Report.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "features/AbilitiesManager.h"
#include "ghosthunt/GhostManager.h"
#include "ghosthunt/LotteryManager.h"
#include "ghosthunt/LotteryShopManager.h"
#include "mechanics/HudBase.h"
#include "mechanics/SaveBase.h"

int WalletBase::Sum(int balance, int value, bool isHeldAtZero) {
    using Limits = std::numeric_limits<int>;
    int64_t least = isHeldAtZero ? 0 : Limits::min();
    return int(std::clamp(int64_t(balance) + value, least, int64_t(Limits::max())));
}

// ---- Life

void WalletBase::OnCreated() {
    Hospital().Enter(*this);
    LoadBalances();
    PiggyBankController::OnPurchased.Add(this, [this](float gems) { GrantGemsOnPigPurchased(gems); });
}

void WalletBase::LoadBalances() {
    const SaveBase& save = Hospital().Save();
    totalCurrency = Sum(save.LoadMoney(), 0, IsHeldAtZero());
    totalGem = Sum(save.LoadGem(), 0, IsHeldAtZero());
    totalToken = Sum(save.LoadToken(), 0);
    save.SaveMoney();  // what a new player begins with is kept from here on
    save.SaveGem();
    totalHearth = Sum(save.LoadHearth(), 0);
    totalEventAmmo = Sum(save.LoadEventAmmo(), 0);
    totalTickets = Sum(save.LoadTicket(), 0);
    totalEventAmmoMaterial = Sum(save.LoadEventAmmMaterial(), 0);
    if (totalEventAmmoMaterial < kMaterialOfOneAmmo) return;
    // What was in the air when the game was killed made it enough for a shot.
    totalEventAmmo = Sum(totalEventAmmo, totalEventAmmoMaterial / kMaterialOfOneAmmo);
    totalEventAmmoMaterial %= kMaterialOfOneAmmo;
    save.SaveEventAmmo();
    save.SaveEventAmmoMaterial();
}

void WalletBase::OnStarted() {
    HudBase& hud = Hospital().Hud();
    hud.UpdateCurrencyDisplay();
    hud.UpdateGemDisplay();
    hud.UpdateTokenDisplay();
    hud.UpdateHearthDisplay();
    hud.UpdateTicketDisplay();
    hud.UpdateEventAmmoDisplay();
    if (auto* ghosts = GhostManager::Instance()) ghosts->UpdateAmmoMaterialProgress();
}

void WalletBase::Describe(Report& report) const {
    report("money", totalCurrency)("gems", totalGem)("tokens", totalToken)("hearts", totalHearth);
    report("tickets", totalTickets)("ammo", totalEventAmmo)("ammoMaterial", totalEventAmmoMaterial);
}

// ---- Changes

void WalletBase::UpdateCurrency(int value) {
    totalCurrency = Sum(totalCurrency, value, IsHeldAtZero());
    Hospital().Hud().UpdateCurrencyDisplay();
    Hospital().Save().SaveMoney();
}

void WalletBase::UpdateGem(int value) {
    totalGem = Sum(totalGem, value, IsHeldAtZero());
    Hospital().Hud().UpdateGemDisplay();
    Hospital().Save().SaveGem();
}

void WalletBase::UpdateToken(int value) {
    totalToken = Sum(totalToken, value);
    Hospital().Hud().UpdateTokenDisplay();
    Hospital().Save().SaveToken();
    if (auto* abilities = AbilitiesManager::Instance()) abilities->CheckForNotification();
}

void WalletBase::UpdateHearth(int value) {
    totalHearth = Sum(totalHearth, value);
    Hospital().Hud().UpdateHearthDisplay();
    Hospital().Save().SaveHearth();
    auto* shop = LotteryShopManager::Instance();
    if (shop && shop->Object().IsShown()) shop->SetButtonsSufficient();
}

void WalletBase::UpdateTickets(int value) {
    totalTickets = Sum(totalTickets, value);
    Hospital().Hud().UpdateTicketDisplay();
    Hospital().Save().SaveTicket();
    if (auto* lottery = LotteryManager::Instance()) {
        lottery->SetSpinPriceText();
        lottery->LotteryNotifActive();
    }
}

void WalletBase::UpdateEventAmmo(int value) {
    totalEventAmmo = Sum(totalEventAmmo, value);
    Hospital().Hud().UpdateEventAmmoDisplay();
    Hospital().Save().SaveEventAmmo();
}

void WalletBase::UpdateEventAmmoMaterial(int value, std::string_view source) {
    totalEventAmmoMaterial = Sum(totalEventAmmoMaterial, value);
    int made = totalEventAmmoMaterial / kMaterialOfOneAmmo;
    totalEventAmmoMaterial %= kMaterialOfOneAmmo;
    Hospital().Save().SaveEventAmmoMaterial();
    for (int i = 0; i < made; i++) MakeAmmo();
    if (!source.empty())
        EventManager::IncomeTransactionEvent("WeaponAmmo", value, totalEventAmmoMaterial, "GhostHunting",
                                             source);
}

void WalletBase::MakeAmmo() {
    UpdateEventAmmo(1);
    auto* ghosts = GhostManager::Instance();
    if (auto* icons = MoneyGemUICanvas::Instance(); icons && ghosts)
        icons->UIWeaponEffectPopSmall(ghosts->weaponScaleTransform.Get(), 1, false);
    EventManager::IncomeTransactionEvent("Weapon", 1, totalEventAmmo, "GhostHunting",
                                         "WeaponAmmoProgression");
    if (!ghosts) return;
    ghosts->UpdateAmmoMaterialProgress();
    ghosts->WeaponScalePop();
}

void WalletBase::Promise(Currency currency, int value) {
    int& open = promised[size_t(currency)];
    open = Sum(open, value);
    Hospital().Save().SaveBalance(currency);
}

void WalletBase::Deliver(Currency currency, int value) {
    int& open = promised[size_t(currency)];
    open = Sum(open, -value);
    switch (currency) {
        case Currency::Money:
            return UpdateCurrency(value);
        case Currency::Gems:
            return UpdateGem(value);
        case Currency::Tokens:
            return UpdateToken(value);
        case Currency::Hearts:
            return UpdateHearth(value);
        case Currency::Tickets:
            return UpdateTickets(value);
        case Currency::Ammunition:
            return UpdateEventAmmo(value);
        case Currency::Material:
            return UpdateEventAmmoMaterial(value, {});
        default:
            return;
    }
}

void WalletBase::GrantGemsOnPigPurchased(float gemsAmount) {
    int gems = int(gemsAmount);
    UpdateGem(gems);
    EventManager::IncomeTransactionEvent("Gem", gems, totalGem, "PiggyBank",
                                         PiggyBankController::CurrentId());
}
