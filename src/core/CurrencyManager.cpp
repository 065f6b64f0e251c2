#include "core/CurrencyManager.h"

#include "economy/UIManager.h"
#include "engine/Clock.h"
#include "engine/DeveloperMode.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/SaveBase.h"

void CurrencyManager::OnCreated() {
    BecomeInstance();
    WalletBase::OnCreated();
    // Stores a new player's first money, too.
    Hospital().Save().SaveMoney();
    Hospital().Save().SaveGem();
}

// ---- For developers

void CurrencyManager::moneyHack() {
    if (DeveloperMode::isOn) UpdateCurrency(1000);
}
void CurrencyManager::gemHack() {
    if (DeveloperMode::isOn) UpdateGem(50);
}
void CurrencyManager::tokenHack() {
    if (DeveloperMode::isOn) UpdateToken(10);
}
void CurrencyManager::LevelEndGem() {
    if (!DeveloperMode::isOn) return;
    UpdateGem(10);
    Hospital().Player().MoveBlock(false);
    if (auto* hud = UIManager::Instance(); hud && hud->circleOut) hud->circleOut->Hide();
}
