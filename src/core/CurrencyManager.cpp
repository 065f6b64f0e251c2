#include "core/CurrencyManager.h"

#include "economy/UIManager.h"
#include "engine/Clock.h"
#include "engine/DeveloperMode.h"
#include "engine/Input.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "mechanics/PlayerBase.h"

void CurrencyManager::OnCreated() {
    BecomeInstance();
    WalletBase::OnCreated();
    PiggyBankController::OnPurchased.Add(
        this, [this](float gems) { GrantGemsOnPigPurchased(gems, PiggyBankController::CurrentId()); });
}

// ---- For developers

namespace {
constexpr int kKeyMoney = 1000, kKeyGems = 1000;

struct SpeedKey {
    char key;
    double scale;
};
constexpr SpeedKey kSpeedKeys[] = {{'1', 1}, {'3', 3}, {'5', 5}, {'8', 8}, {'0', 20}};
}  // namespace

void CurrencyManager::OnFrame() {
    if (!DeveloperMode::isOn || Input::PressedKeys().empty()) return;
    if (Input::IsKeyDown(Key('h'))) UpdateCurrency(kKeyMoney);
    if (Input::IsKeyDown(Key('j'))) UpdateGem(kKeyGems);
    for (const SpeedKey& one : kSpeedKeys)
        if (Input::IsKeyDown(Key(one.key))) DeveloperMode::SetGameSpeed(one.scale);
    if (Input::IsKeyDown(Key('9'))) DeveloperMode::SetGameSpeed(Clock::Get().Scale() - 0.1);
}

void CurrencyManager::moneyHack() {
    if (DeveloperMode::isOn) UpdateCurrency(1000);
}
void CurrencyManager::gemHack() {
    if (DeveloperMode::isOn) UpdateGem(50);
}
void CurrencyManager::tokenHack() {
    if (DeveloperMode::isOn) UpdateToken(10);
}
void CurrencyManager::LotteryHeartHack() {
    if (DeveloperMode::isOn) UpdateHearth(100);
}
void CurrencyManager::LotteryTicketHack() {
    if (DeveloperMode::isOn) UpdateTickets(100);
}
void CurrencyManager::LevelEndGem() {
    if (!DeveloperMode::isOn) return;
    UpdateGem(10);
    Hospital().Player().MoveBlock(false);
    if (auto* hud = UIManager::Instance(); hud && hud->circleOut) hud->circleOut->Hide();
}
