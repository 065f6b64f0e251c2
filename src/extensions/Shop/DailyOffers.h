// The shop's gifts of the day.
#pragma once
#include <cstdint>
#include <vector>

#include "core/CountDownDayTimer.h"
#include "extensions/Shop/DailyOffersButton.h"

// Each can be had a few times, and from midnight on again.
class DailyOffers final : public Component {
public:
    // ---- From the scene
    std::vector<Ref<DailyOffersButton>> dailyOfferButtons;
    Ref<CountDownDayTimer> timer;

    void ResetAllDailyOffers();

    void OnCreated() override;

private:
    void BeginDay();

    int64_t begunAt = 0;  // Unix seconds
};
