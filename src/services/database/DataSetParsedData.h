// The cells of one table as values of one type.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/Text.h"
#include "engine/TextMap.h"
#include "services/database/DatabaseConfig.h"

namespace Quillon::Extensions::Database {

inline std::optional<int> ReadCell(std::string_view cell, int) { return ParseInt(cell); }
inline std::optional<float> ReadCell(std::string_view cell, float) {
    return ParseFloat(cell, Grouping::Accepted);
}
inline std::optional<bool> ReadCell(std::string_view cell, bool) { return ParseBool(cell); }
// An empty cell is an empty text, a missing one is none.
using CellText = std::optional<std::string>;
inline std::optional<CellText> ReadCell(std::string_view cell, const CellText&) { return CellText(cell); }

// Every cell is held once for each type, so reading one converts nothing. What doesn't convert is 0 or false.
template <class T>
class DataSetParsedData {
public:
    TextMap<TextMap<T>> parsedData;

    DataSetParsedData() = default;
    explicit DataSetParsedData(const DataSetConfig& dataSet) {
        for (const std::string& entry : dataSet.Entries) {
            auto& row = parsedData[entry];
            const auto& cells = *FindIn(dataSet.Data, entry);
            for (const std::string& key : dataSet.Keys()) {
                const std::string* cell = FindIn(cells, key);
                row[key] = cell ? ReadCell(*cell, T()).value_or(T()) : T();
            }
        }
    }

    const T* Find(std::string_view entryId, std::string_view parameterId) const {
        auto row = FindIn(parsedData, entryId);
        return row ? FindIn(*row, parameterId) : nullptr;
    }
    // A text that doesn't convert leaves the cell as it was.
    void OverrideField(std::string_view entryId, std::string_view parameterId, std::string_view newValue) {
        auto value = ReadCell(newValue, T());
        if (value && Find(entryId, parameterId))
            parsedData.find(entryId)->second.find(parameterId)->second = std::move(*value);
    }
};

}  // namespace Quillon::Extensions::Database
