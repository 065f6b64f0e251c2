// Offers of the shop that last for a while.
#pragma once
#include <string_view>

#include "engine/Component.h"

class CountDownTimer;

class InAppPurchaseTimeControl : public Component, public Single<InAppPurchaseTimeControl> {
public:
    Color redColor = Color::Hex(0xF04444);

    void OnCreated() override { BecomeInstance(); }
    void RemoveProductTimer(CountDownTimer& timer) {}
    void SetUnlockedLevel(std::string_view product) {}
    void TimerCompleted(int type, std::string_view popupName) {}
};
