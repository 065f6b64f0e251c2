// The usual way to write "a moment later" in a routine. The scheduler keeps its timers in one list that it
// uses again and again, so waiting takes no memory of its own.
#pragma once
#include "engine/Routine.h"

namespace BetterWaitForSeconds {
// Game time: it stands still while the game is paused.
inline Seconds Wait(float seconds) { return Seconds(seconds); }
}  // namespace BetterWaitForSeconds
