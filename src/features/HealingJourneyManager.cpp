#include "features/HealingJourneyManager.h"

#include "core/EventManager.h"

void HealingJourneyManager::EarnWith(std::string_view purchase, int points) {
    if (!activeHealingJourneyBool) return;
    EarnXP(points);
    EventManager::IncomeTransactionEvent("HealingJourneyEXP", points, currentXP + points, "HealingJourney",
                                         purchase);
}
