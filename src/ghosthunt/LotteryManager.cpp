#include "ghosthunt/LotteryManager.h"

#include "engine/Store.h"

void LotteryManager::StarterLottery(int) {}

int LotteryManager::GetLotteryEventID() { return 1; }

void LotteryManager::OnStarted() {
    LotteryScreens::OnStarted();
    SetAvailable(Store().Has("activeLotteryBool"));
}
