// The lines of data/Levels.csv: "0_3" is level 3 of the first hospital.
#pragma once
#include <string>

namespace LevelTable {
inline constexpr const char* kName = "Levels";

std::string LineOf(int hospital, int level);
// Levels whose lines are missing count as well: rooms and panels wait for them.
int LastOf(int hospital);
}  // namespace LevelTable
