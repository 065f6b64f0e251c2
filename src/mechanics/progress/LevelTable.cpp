/*
 * Builds the row names of the level table and finds a hospital's last level by reading upward
 * until a row has no positive star need.
 */
#include "mechanics/progress/LevelTable.h"

#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

std::string LevelTable::LineOf(int hospital, int level) {
    return std::to_string(hospital) + "_" + std::to_string(level);
}

int LevelTable::LastOf(int hospital) {
    // Indexed by hospital, so only 0, 1 and 2 are valid. The search starts at this level and can
    // only raise it.
    constexpr int kFewest[] = {7, 10, 10};
    int level = kFewest[hospital];
    while (DatabaseController::GetFloat(kName, LineOf(hospital, level + 1), "starNeed") > 0) level++;
    return level;
}
