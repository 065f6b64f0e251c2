// The data tables: every price, time and speed of the game, one text file a table.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/AssetField.h"
#include "engine/TextMap.h"

namespace Quillon::Extensions::Database {

enum class EDataSetSeparatorType { Csv, Tsv, Semicolon };

// One table. Its first line names the columns, every other line begins with the id of its entry. There are no
// quotes: a separator always separates. A line that can't be right is reported and left out.
class DataSetConfig {
public:
    std::string id;
    std::string _dataAsset;  // its file, below the folder of assets
    EDataSetSeparatorType _separatorType = EDataSetSeparatorType::Csv;
    std::vector<std::string> _serializedKeys;  // the columns that the game expects

    static std::span<const AssetField> Fields();
    const std::vector<std::string>& Keys() const { return _serializedKeys; }
    char GetCurrentSplitSymbol() const;

    void InitializeDatabase();          // reads the file
    void Parse(std::string_view text);  // or takes its text

    std::vector<std::string> Entries;    // ids in the order of their lines
    std::vector<int> entryLines;         // where each of them stands, for messages
    TextMap<TextMap<std::string>> Data;  // entry, key, text; a key without column has none
    const std::string* Cell(std::string_view entry, std::string_view key) const;  // none where it has none
    bool HasPrice(std::string_view entry) const;        // in any of its columns that begin with "cost_"
    std::string PlaceOf(std::string_view entry) const;  // "data/Times.csv:3", for messages

private:
    std::vector<int> DetectSerializedColumnsIds(std::string_view header) const;
    void CreateDatabase(std::string_view line, int number, const std::vector<int>& columns);
    void HoldNumbersToTheirRanges();
};

class DatabaseConfig {
public:
    std::string mainDataSetId;
    std::vector<DataSetConfig> allDataSets;

    static std::span<const AssetField> Fields();
    static DatabaseConfig Load();  // the game's own
    void Initialize();
};

}  // namespace Quillon::Extensions::Database
