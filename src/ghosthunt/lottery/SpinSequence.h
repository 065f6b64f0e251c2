// Tells the wheel's next prize. Nothing is left to chance: single and tenfold spins have their own sequences,
// and each goes on where it stopped, also in the next game. A prize is named by its `variantId`.
#pragma once
#include <string>
#include <vector>

namespace SpinSequence {
int TakeNext();
std::vector<int> TakeNextTen();
std::vector<std::string> CheckLists();  // one line for each mistake
}  // namespace SpinSequence
