#include "guidance/EndGame.h"

#include "engine/Store.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/screen/HudBase.h"
#include "services/EventManager.h"
#include "services/InterstitialsAndBannerController.h"

Routine EndGame::LevelUp() {
    co_await Seconds(0.1);
    if (SceneObject* quests = Hospital().Hud().dailyQuestCanvas.Get()) quests->Hide();
    co_await Seconds(0.5);
    if (auto* events = EventManager::Instance()) events->Run(EventManager::MissionComplete());
    EventManager::MiniLevelCompleted(true);
    FillPurse();
    co_await Seconds(0.3);
    // No advert on the way; the next hospital lifts it.
    InterstitialsAndBannerController::AddBlockage(EInterstitialShowStatus::BlockedByScreen);
    HospitalSwitchController::FinishHospital();
}

// Nobody begins the first journey with empty pockets.
void EndGame::FillPurse() {
    constexpr int kEnough = 100;
    constexpr const char* kGiven = "SwitchExtraMoney";
    WalletBase& wallet = Hospital().Wallet();
    if (wallet.totalCurrency >= kEnough || Store().GetInt(kGiven) != 0) return;
    wallet.UpdateCurrency(kEnough - wallet.totalCurrency);
    Store().SetInt(kGiven, 1);
}
