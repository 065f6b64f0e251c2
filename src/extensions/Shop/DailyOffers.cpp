#include "extensions/Shop/DailyOffers.h"

#include <cstdlib>
#include <utility>

#include "engine/WallClock.h"

void DailyOffers::OnCreated() {
    timer->timerCompleteEvent.Add(this, [this](CountDownDayTimer::TimerType) { BeginDay(); });
}

// The timer starts again at once: a player who comes for the gifts alone is gone in a moment, and without it
// tomorrow's would never come. So it may end a second too early, or several times in a row.
void DailyOffers::BeginDay() {
    constexpr int kTooEarly = 5, kInARow = 2;  // seconds
    timer->StartCooldown();
    if (timer->cooldownTimer < kTooEarly) return;
    int64_t now = WallClock::UnixSeconds();
    if (std::abs(now - std::exchange(begunAt, now)) > kInARow) ResetAllDailyOffers();
}

void DailyOffers::ResetAllDailyOffers() {
    for (const Ref<DailyOffersButton>& card : dailyOfferButtons)
        if (card) card->Refill();
}
