#pragma once
#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "engine/Component.h"
#include "engine/StartOrder.h"
#include "services/database/DataSetParsedData.h"
#include "services/database/DatabaseConfig.h"

namespace Quillon::Extensions::Database {

// Answers what a thing costs, how long it takes and how fast it goes. Made once in a run, before anything
// that asks. A cell that is missing is 0, false or none: the asker then keeps its own value.
class DatabaseController final : public Component {
public:
    static constexpr int kOrder = StartOrder::Configuration;

    // Without a data set id the main one is meant. Texts live as long as the run.
    static int GetInt(std::string_view dataSetId, std::string_view itemId, std::string_view propertyId);
    static float GetFloat(std::string_view dataSetId, std::string_view itemId, std::string_view propertyId);
    static std::optional<std::string_view> GetString(std::string_view dataSetId, std::string_view itemId,
                                                     std::string_view propertyId);
    static bool GetBool(std::string_view dataSetId, std::string_view itemId, std::string_view propertyId);
    static int GetInt(std::string_view itemId, std::string_view propertyId) {
        return GetInt({}, itemId, propertyId);
    }
    static float GetFloat(std::string_view itemId, std::string_view propertyId) {
        return GetFloat({}, itemId, propertyId);
    }
    static std::optional<std::string_view> GetString(std::string_view itemId, std::string_view propertyId) {
        return GetString({}, itemId, propertyId);
    }
    static bool GetBool(std::string_view itemId, std::string_view propertyId) {
        return GetBool({}, itemId, propertyId);
    }

    // From the table of times, in seconds: how long something takes or stays, and the pause before it comes.
    static float DurationOf(std::string_view what) { return GetFloat("Times", what, "duration"); }
    static float CooldownOf(std::string_view what) { return GetFloat("Times", what, "cooldown"); }

    // The ids of a table's entries, in the order of their lines.
    static std::span<const std::string> EntriesOf(std::string_view dataSetId);

    // Where an entry stands, for messages: "data/Levels.csv:3".
    static std::string PlaceOf(std::string_view dataSetId, std::string_view itemId);

    static bool HasPrice(std::string_view dataSetId, std::string_view itemId);
    static const DatabaseConfig& Config() { return _instance->_config; }

    // Makes the controller with the game's own tables; one that is there already goes on serving.
    static void Open();

    explicit DatabaseController(DatabaseConfig config) : _config(std::move(config)) {}
    void OnCreated() override;

private:
    template <class T>
    using Tables = TextMap<DataSetParsedData<T>>;
    template <class T>
    static const T* Find(Tables<T> DatabaseController::* tables, std::string_view dataSetId,
                         std::string_view itemId, std::string_view propertyId);
    void ParseAllData();
    static const DataSetConfig* Table(std::string_view dataSetId);

    static inline Ref<DatabaseController> _instance;
    DatabaseConfig _config;
    Tables<int> _dataSetIntegerData;
    Tables<float> _dataSetFloatData;
    Tables<CellText> _dataSetStringData;
    Tables<bool> _dataSetBoolData;
};

}  // namespace Quillon::Extensions::Database
