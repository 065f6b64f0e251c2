// Leads to the daily quests.
#include "engine/Store.h"
#include "features/DailyQuests.h"
#include "guidance/TutorialManager.h"
#include "mechanics/player/PlayerBase.h"

void TutorialManager::delayDailyQuestTutorialVoid() { Run(delayDailyQuestTutorial()); }

// The quests let the player walk on, at the latest when their panel is closed.
Routine TutorialManager::delayDailyQuestTutorial() {
    Store().SetInt(Hospital().Key("dailyTutorialShown"), 1);
    Hospital().Player().MoveBlock(true);
    co_await Seconds(1.5);
    DailyQuests::Instance()->CheckForTutorial();
}
