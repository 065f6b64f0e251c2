// The player's character, as all three hospitals know it.
#pragma once
#include "engine/Component.h"

// Two gates rule the player: blocked players can't walk, busy ones are at work and shouldn't be disturbed.
// Nobody counts who set a gate: the last call wins.
class PlayerBase : public Component {
public:
    static constexpr int kOrder = -200;
    bool isMoving = false, moveBlocked = false, playerBusy = false;

    virtual void MoveBlock(bool active) { moveBlocked = active; }
    virtual void PlayerBusy(bool active) { playerBusy = active; }
};
