// Walks the player with the joystick, around walls, for scripts and for the bot.
#pragma once
#include "engine/Math.h"

class PlayerBase;

class Walker {
public:
    static PlayerBase* Player();  // none while no hospital is open
    // One frame on the way. True when the place is reached, and the thumb lifted.
    static bool StepTowards(Vector3 place);
    static void Stop();
};
