#include "core/DailyGift.h"

#include "services/EventManager.h"
#include "economy/UIManager.h"
#include "engine/Parts.h"
#include "engine/Store.h"
#include "engine/WallClock.h"
#include "mechanics/WalletBase.h"

namespace {
constexpr const char* kDayKey = "DailyLoginDay";

int Today() { return int(SecondsOf(WallClock::LocalNow()) / kDaySeconds); }
}  // namespace

bool DailyGift::IsTaken() const { return Store().GetInt(kDayKey) == Today(); }

void DailyGift::Take() {
    if (IsTaken() || !Hospital().IsOpen()) return;
    Store().SetInt(kDayKey, Today());
    WalletBase& wallet = Hospital().Wallet();
    wallet.UpdateGem(gems);
    EventManager::IncomeTransactionEvent("Gem", gems, wallet.totalGem, "DailyLogin", "DailyGift");
    if (auto* hud = UIManager::Instance(); hud && take) hud->DailyLoginGemCollectUIEffect(*take, float(gems));
    Refresh();
}

void DailyGift::Refresh() {
    SetShown(take, !IsTaken());
    SetShown(tomorrow, IsTaken());
}
