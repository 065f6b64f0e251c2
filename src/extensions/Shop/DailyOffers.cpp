#include "extensions/Shop/DailyOffers.h"

#include <cstdlib>
#include <utility>

#include "engine/WallClock.h"

void DailyOffers::OnCreated() {
    timer->timerCompleteEvent.Add(this, [this](CountDownDayTimer::TimerType) { BeginDay(); });
}

// The timer starts again at once: a player who comes for the gifts alone is gone in a moment, and without it
// tomorrow's would never come. So near midnight it may end twice.
void DailyOffers::BeginDay() {
    constexpr int64_t kSameNight = 10;  // seconds
    timer->StartCooldown();
    int64_t now = WallClock::UnixSeconds();
    if (std::abs(now - std::exchange(begunAt, now)) > kSameNight) ResetAllDailyOffers();
}

void DailyOffers::ResetAllDailyOffers() {
    for (const Ref<DailyOffersButton>& card : dailyOfferButtons)
        if (card) card->Refill();
}
