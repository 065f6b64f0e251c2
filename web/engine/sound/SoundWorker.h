// Makes the samples of a bank's sounds beside the page: the game's own program runs there a second time, for
// nothing else.
#pragma once
#include "engine/sound/SoundBank.h"

class SoundWorker {
public:
    explicit SoundWorker(SoundBank& bank);  // begins at once

    static bool IsHere();  // this is the second program, and nobody plays it
    static void Work();    // from now on it answers the page
};
