/*
 * Keeps the tables for the whole run and answers typed questions by table, entry and column. The
 * first controller created becomes the shared instance, reads its tables and builds a parsed form
 * of each for whole numbers, floats, texts and booleans. The typed getters go through Find to the
 * matching form, while questions about entries, prices and places go to the config's own tables.
 * Before OnCreated has run there is no instance, and the getters answer 0, false or none.
 */
#include "services/database/DatabaseController.h"

#include <algorithm>

#include "engine/World.h"

namespace Quillon::Extensions::Database {

void DatabaseController::Open() {
    if (_instance) return;
    SceneObject::Make("DatabaseController").Add<DatabaseController>(DatabaseConfig::Load());
}

void DatabaseController::OnCreated() {
    // A second controller removes its own object and returns before it reads a table, so the first
    // one's data stays in use.
    if (_instance) {
        Object().Destroy();
        return;
    }
    _instance = this;
    // Must come before ParseAllData, which builds its typed forms from the rows read here.
    _config.Initialize();
    ParseAllData();
    World::Get().KeepAcrossScenes(Object());
}

void DatabaseController::ParseAllData() {
    for (const DataSetConfig& dataSet : _config.allDataSets) {
        // Of two tables with one id the first counts.
        if (!_dataSetStringData.try_emplace(dataSet.id, dataSet).second) continue;
        // The map of texts alone decides on duplicates, so all four maps hold the same ids. Table
        // takes the first match as well and thus speaks of the same table.
        _dataSetIntegerData.try_emplace(dataSet.id, dataSet);
        _dataSetFloatData.try_emplace(dataSet.id, dataSet);
        _dataSetBoolData.try_emplace(dataSet.id, dataSet);
    }
}

// The pointer to member picks the map, and with it the type of the answer. Null stands for a
// missing controller, table or value alike; each getter turns it into its own default.
template <class T>
const T* DatabaseController::Find(Tables<T> DatabaseController::* tables, std::string_view dataSetId,
                                  std::string_view itemId, std::string_view propertyId) {
    DatabaseController* database = _instance.Get();
    if (!database) return nullptr;
    if (dataSetId.empty()) dataSetId = database->_config.mainDataSetId;
    auto table = FindIn(database->*tables, dataSetId);
    return table ? table->Find(itemId, propertyId) : nullptr;
}

int DatabaseController::GetInt(std::string_view dataSetId, std::string_view itemId,
                               std::string_view propertyId) {
    const int* value = Find(&DatabaseController::_dataSetIntegerData, dataSetId, itemId, propertyId);
    // A caller can't tell a missing value from a 0 that stands in the table.
    return value ? *value : 0;
}

float DatabaseController::GetFloat(std::string_view dataSetId, std::string_view itemId,
                                   std::string_view propertyId) {
    const float* value = Find(&DatabaseController::_dataSetFloatData, dataSetId, itemId, propertyId);
    return value ? *value : 0;
}

std::optional<std::string_view> DatabaseController::GetString(std::string_view dataSetId,
                                                              std::string_view itemId,
                                                              std::string_view propertyId) {
    const CellText* value = Find(&DatabaseController::_dataSetStringData, dataSetId, itemId, propertyId);
    // Two different gaps: value is null if nothing was found, and a CellText that was found may
    // itself hold no text.
    if (!value || !*value) return {};
    return std::string_view(**value);
}

bool DatabaseController::GetBool(std::string_view dataSetId, std::string_view itemId,
                                 std::string_view propertyId) {
    const bool* value = Find(&DatabaseController::_dataSetBoolData, dataSetId, itemId, propertyId);
    return value && *value;
}

// Unlike Find, this doesn't replace an empty id with the main one, so callers must name their
// table. The pointer leads into allDataSets and would dangle if that list were to grow.
const DataSetConfig* DatabaseController::Table(std::string_view dataSetId) {
    if (!_instance) return nullptr;
    const std::vector<DataSetConfig>& tables = _instance->_config.allDataSets;
    auto found = std::ranges::find(tables, dataSetId, &DataSetConfig::id);
    return found == tables.end() ? nullptr : &*found;
}

std::span<const std::string> DatabaseController::EntriesOf(std::string_view dataSetId) {
    const DataSetConfig* table = Table(dataSetId);
    return table ? std::span(table->Entries) : std::span<const std::string>();
}

bool DatabaseController::HasPrice(std::string_view dataSetId, std::string_view itemId) {
    const DataSetConfig* table = Table(dataSetId);
    return table && table->HasPrice(itemId);
}

// Without such a table the id itself is returned, so that a message still names something.
std::string DatabaseController::PlaceOf(std::string_view dataSetId, std::string_view itemId) {
    const DataSetConfig* table = Table(dataSetId);
    return table ? table->PlaceOf(itemId) : std::string(dataSetId);
}

}  // namespace Quillon::Extensions::Database
