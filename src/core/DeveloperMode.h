// Cheat keys, debug menus and the console answer only to those who build the game.
#pragma once
#include "engine/Event.h"

struct DeveloperMode {
    static inline PerRun<bool> isOn;  // `--developer`
};
