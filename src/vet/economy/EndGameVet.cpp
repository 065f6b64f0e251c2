#include "vet/economy/EndGameVet.h"

#include "core/LoadingManager.h"
#include "engine/Log.h"
#include "engine/Parts.h"
#include "mechanics/screen/HudBase.h"

Routine EndGameVet::LevelUp() {
    Log::ErrorTrace("慎重，重置了玩家数据");
    co_await Seconds(0.1);
    SetShown(Hospital().Hud().dailyQuestCanvas, false);
    co_await Seconds(0.7);  // the player has gone through
    if (auto* loader = LoadingManager::Instance()) loader->LoadLevel("ThematicHospitalScene");
}
