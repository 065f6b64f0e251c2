#include "mechanics/progress/SeasonTrack.h"

#include "services/EventManager.h"

void SeasonTrack::EarnWith(std::string_view purchase, int points) {
    if (!activeHealingJourneyBool) return;
    EarnXP(points);
    EventManager::IncomeTransactionEvent("HealingJourneyEXP", points, currentXP + points, "HealingJourney",
                                         purchase);
}
