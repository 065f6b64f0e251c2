#pragma once
#include "core/database/DatabaseConfig.h"

namespace Quillon::Extensions::Database {

// For designers: reads all tables and reports every mistake with file and line. Returns how many there are.
int CheckData();
int CheckData(DatabaseConfig config);  // of tables that are read already

}  // namespace Quillon::Extensions::Database
