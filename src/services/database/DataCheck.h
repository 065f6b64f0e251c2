#pragma once
#include "services/database/DatabaseConfig.h"

namespace Quillon::Extensions::Database {

// For designers: reads all tables and reports every mistake with file and line. Returns how many there are.
int CheckData();
// Finds mistakes that no table shows by itself: pads without a price, values that the game misses.
void CheckData(const DatabaseConfig& config);

}  // namespace Quillon::Extensions::Database
