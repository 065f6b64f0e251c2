// What the wheel gives next. Nothing is left to chance: single and tenfold spins have sequences of their own,
// and each goes on where it stopped, also in the next game. A prize is named by its `variantId`.
#pragma once
#include <span>

namespace SpinSequence {
int TakeNext();
std::span<const int> TakeNextTen();
}  // namespace SpinSequence
