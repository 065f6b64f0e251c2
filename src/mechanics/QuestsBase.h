// The five tasks of the day.
#pragma once
#include "engine/Component.h"

// Counts what the player does towards the day's quests.
class QuestsBase : public Component {
public:
    bool isDailyActive = false;
};
