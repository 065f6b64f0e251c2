// Keeps the player on the spot until it goes, whoever else holds or frees them meanwhile.
//
//     PlayerHold hold;
//     co_await ShowPrize();
#pragma once
#include "engine/Ref.h"

class PlayerBase;

class PlayerHold {
public:
    PlayerHold();
    ~PlayerHold();
    PlayerHold(const PlayerHold&) = delete;

private:
    Ref<PlayerBase> player;
};
