// Where the work of a daily quest is done.
#pragma once
#include "mechanics/progress/QuestsBase.h"

class CallsPlayer;

struct QuestPlace {
    SceneObject* object = nullptr;  // none: that comes with other purchases, or
    bool isAllDone = false;         // the staff were quicker; more comes soon
};
// The nearest thing of that kind, one that waits for the player before all others, or else the pad that opens
// one.
QuestPlace PlaceOfQuest(QuestsBase::QuestType type);
bool IsWantedToday(const CallsPlayer& work);              // for a quest that isn't done yet
bool HasPlace(QuestsBase::QuestType type, int hospital);  // something of that kind, there or still to come
