// Lessons that the game gives only once.
#pragma once

// The player knows all of it from now on: nothing is explained any more.
void KnowLessons();
