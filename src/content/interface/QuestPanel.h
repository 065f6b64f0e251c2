// The quests of the day on the screen: a button among the menus, and the panel behind it.
#pragma once
#include "content/interface/DailyQuestView.h"
#include "content/interface/HudView.h"

class DailyQuests;
class HudBase;
class QuestTimerBase;

DailyQuestView AddQuestPanel(const HudView& hud, QuestsBase& quests, QuestTimerBase& timer);
// The first time a hand points at the button, and the panel shows how a quest is done.
void AddQuestIntroduction(const DailyQuestView& view, DailyQuests& quests);
