// A prize of the lottery: what it is, and how much of it. The wheel, its header and the heart shop pay in
// these.
#pragma once
#include <string>
#include <string_view>

#include "mechanics/money/Currency.h"

enum class RewardType { Character, Booster, Heart, Diamond, Cash, Chips, TipHelper };
std::string_view NameOf(RewardType type);

struct RewardFeatures {
    RewardType Type = RewardType::Heart;
    int count = 0;              // rides and tip collectors: seconds; characters: 0 is the first, 1 the second
    int variantId = 0;          // by which the sequences call it
    float MultiplyForCash = 0;  // of cash: so many money bags, as they are worth when it is offered

    // A line of the lottery's table. Cash grows with the hospital, so read it anew when it is offered.
    static RewardFeatures Read(const std::string& id);

    Currency Pays() const;  // none: it isn't counted, but comes into the hospital
    bool IsVisit() const;   // a ride or a tip collector: the player sees them arrive
    std::string CountText() const;

    friend bool operator==(const RewardFeatures&, const RewardFeatures&) = default;
};

// 150 seconds are "2m".
std::string ConvertToMinutes(int totalSeconds);
