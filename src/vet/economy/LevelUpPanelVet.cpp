#include "vet/economy/LevelUpPanelVet.h"

#include "vet/economy/DailyQuestsVet.h"

// A player with daily quests can earn gems.
bool LevelUpPanelVet::HasGemOption() const {
    auto* quests = DailyQuestsVet::Instance();
    return quests && quests->isDailyActive;
}
