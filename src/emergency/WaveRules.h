// How many patients a wave brings, how long the player has for them, and how long the ward then rests.
#pragma once

namespace WaveRules {
// Until the lesson was passed, waves are small and follow one another at once.
bool IsLessonPassed();

int GetWaveCustomerCount();             // of the next wave, which is counted by that
float Seconds(int patients, int beds);  // to cure them in
float GetCooldownByAB();                // before the next wave
}  // namespace WaveRules
