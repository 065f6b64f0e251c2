// Prizes for the player's deeds, from the table of rewards.
#pragma once
#include <string_view>

struct Reward {
    int money = 0;  // of bags and of the tip collector: at least so much
    int gems = 0;
    int stars = 0;
    int journey = 0;     // points of the season
    int ammunition = 0;  // material for the ghost hunt

    static Reward For(std::string_view what);
};
