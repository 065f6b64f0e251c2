#include "ghosthunt/LotteryManager.h"

void LotteryManager::StarterLottery(int) {}

int LotteryManager::GetLotteryEventID() { return 1; }

void LotteryManager::OnStarted() { SetButtonsSufficient(); }
