#include "mechanics/player/PlayerHold.h"

#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"

PlayerHold::PlayerHold() : player(Hospital().Player()) { player->holds++; }

// The player may have gone with the scene.
PlayerHold::~PlayerHold() {
    if (player) player->holds--;
}
