// The quests of the day on the screen: a button among the menus, and the panel behind it.
#pragma once
#include "content/interface/DailyQuestView.h"
#include "content/interface/HudView.h"

class DailyQuests;

// For the quests and the timer that are among the services.
DailyQuestView AddQuestPanel(const HudView& hud, SceneObject& services);
// The first time a hand points at the button, and the panel shows how a quest is done.
void AddQuestIntroduction(const DailyQuestView& view, DailyQuests& quests);
