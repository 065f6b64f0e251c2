/*
 * Hands the table's id and the entry's id to each component of its object that implements
 * IDatabaseEntry, and logs an error if there is none. Components added after OnCreated aren't
 * reached.
 */
#include "services/database/DatabaseEntryProvider.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"

namespace Quillon::Extensions::Database {

void DatabaseEntryProvider::OnCreated() {
    bool isTaken = false;
    for (Component* component : Object().Components()) {
        auto entry = dynamic_cast<IDatabaseEntry*>(component);
        if (!entry) continue;
        entry->LoadDatabaseProperties(_customDataSetId, _entryId);
        isTaken = true;
    }
    if (!isTaken)
        Log::Error(
            "[Database] Could not provide properties for entry: {}. Make sure that associated components "
            "derive from IDatabaseEntry interface.",
            _entryId);
}

}  // namespace Quillon::Extensions::Database
