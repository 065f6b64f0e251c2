#include "extensions/Shop/DailyOffers.h"

void DailyOffers::OnCreated() {
    constexpr double kPastMidnight = 10;  // seconds
    timer->timerCompleteEvent.Add(this, [this](CountDownDayTimer::TimerType) {
        ResetAllDailyOffers();
        CallLater(kPastMidnight, [this] { timer->StartCooldown(); });
    });
}

void DailyOffers::ResetAllDailyOffers() {
    for (const Ref<DailyOffersButton>& card : dailyOfferButtons)
        if (card) card->Refill();
}
