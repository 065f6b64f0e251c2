#include "vet/economy/LevelUpPanelVet.h"

#include "vet/economy/DailyQuestsVet.h"

// Who has daily quests can earn gems.
bool LevelUpPanelVet::HasGemOption() const {
    auto* quests = DailyQuestsVet::Instance();
    return quests && quests->isDailyActive;
}
