#pragma once
#include <string>

#include "engine/Component.h"
#include "engine/StartOrder.h"

namespace Quillon::Extensions::Database {

// A component that takes values from a table, as a pad takes its price.
class IDatabaseEntry {
public:
    virtual ~IDatabaseEntry() = default;
    virtual void LoadDatabaseProperties(const std::string& databaseId, const std::string& entryId) = 0;
};

// Tells the components beside it which line of which table is theirs, before they begin.
class DatabaseEntryProvider final : public Component {
public:
    static constexpr int kOrder = StartOrder::SavedGame;

    std::string _entryId;
    std::string _customDataSetId;  // empty: the main one

    void OnCreated() override;
};

}  // namespace Quillon::Extensions::Database
