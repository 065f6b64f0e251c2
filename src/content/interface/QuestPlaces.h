// Where the work of a daily quest is done.
#pragma once
#include "mechanics/progress/QuestsBase.h"

// The nearest thing of that kind, one that waits for the player before all others. None: there is nothing.
SceneObject* PlaceOfQuest(QuestsBase::QuestType type);
bool HasPlace(QuestsBase::QuestType type, int hospital);  // something of that kind, there or still to come
