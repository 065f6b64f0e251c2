#pragma once
#include "services/database/DatabaseConfig.h"

namespace Quillon::Extensions::Database {

// For designers: reads all tables and reports every mistake with file and line. Returns how many there are.
int CheckData();
// What no table can tell by itself: pads without a price, values that the game asks for and nobody gives.
void CheckData(const DatabaseConfig& config);

}  // namespace Quillon::Extensions::Database
