/*
 * Turns the text of each data table into rows of cells, found by entry id and key. Parse drives
 * the work: the first line settles which column belongs to which expected key, each later line is
 * stored by that mapping or left out, and a last pass corrects numbers outside their ranges.
 * Entries and entryLines run in parallel and must grow together, and an id in Entries has its row
 * in Data. Faults in the text are logged and reading goes on.
 */
#include "services/database/DatabaseConfig.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/AssetFile.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "services/database/ColumnRange.h"

namespace Quillon::Extensions::Database {

// The array is static so that the returned span stays valid. Entries, entryLines and Data aren't
// listed, since Parse fills them from the table's text.
std::span<const AssetField> DataSetConfig::Fields() {
    static constexpr AssetField fields[] = {Field<&DataSetConfig::id>, Field<&DataSetConfig::_dataAsset>,
                                            Field<&DataSetConfig::_separatorType>,
                                            Field<&DataSetConfig::_serializedKeys>};
    return fields;
}

// Csv has no case of its own: it takes the default, as would a value outside the enum.
char DataSetConfig::GetCurrentSplitSymbol() const {
    switch (_separatorType) {
        case EDataSetSeparatorType::Tsv:
            return '\t';
        case EDataSetSeparatorType::Semicolon:
            return ';';
        default:
            return ',';
    }
}

// If the file can't be read, Parse isn't called and the table stays as it was, which is empty for
// a fresh config.
void DataSetConfig::InitializeDatabase() {
    if (auto text = ReadAsset(_dataAsset))
        Parse(*text);
    else
        Log::Error("{}: can't be read; the game plays with its defaults", _dataAsset);
}

// Clears the former rows first, so that a second call replaces the table instead of adding to it.
void DataSetConfig::Parse(std::string_view text) {
    Entries.clear();
    entryLines.clear();
    Data.clear();
    // Without this, the final newline would count as the start of one more, empty line. Just one
    // is removed, so a blank line before it is still reported.
    if (text.ends_with('\n')) text.remove_suffix(1);

    int number = 0;
    std::vector<int> columns;
    Split(text, '\n', [&](std::string_view line) {
        // With Windows line ends the '\r' would cling to the last cell, and the last column's name
        // would no longer match its key.
        if (line.ends_with('\r')) line.remove_suffix(1);
        // The count rises within the test, so CreateDatabase gets line numbers that start at 1:
        // the line after the header is tested as 1 and handed on as 2.
        if (number++ == 0)
            columns = DetectSerializedColumnsIds(line);
        else
            CreateDatabase(line, number, columns);
    });
    HoldNumbersToTheirRanges();
}

// For an unknown id the search ends at Entries.size(), and the file's name alone is returned.
std::string DataSetConfig::PlaceOf(std::string_view entry) const {
    size_t row = size_t(std::ranges::find(Entries, entry) - Entries.begin());
    return row < Entries.size() ? fmt::format("{}:{}", _dataAsset, entryLines[row]) : _dataAsset;
}

const std::string* DataSetConfig::Cell(std::string_view entry, std::string_view key) const {
    auto row = FindIn(Data, entry);
    return row ? FindIn(*row, key) : nullptr;
}

// The test is for emptiness, not for the amount: a cell with "0" counts as a price.
bool DataSetConfig::HasPrice(std::string_view entry) const {
    return std::ranges::any_of(_serializedKeys, [&](const std::string& key) {
        const std::string* cell = key.starts_with("cost_") ? Cell(entry, key) : nullptr;
        return cell && !cell->empty();
    });
}

// Where the cell is no number at all, askers keep their own value, as with a cell that was never there.
void DataSetConfig::HoldNumbersToTheirRanges() {
    for (const std::string& key : _serializedKeys) {
        const ColumnRange* range = ColumnRange::Of(id, key);
        if (!range) continue;
        for (size_t i = 0; i < Entries.size(); i++) {
            const std::string* cell = Cell(Entries[i], key);
            if (!cell || cell->empty() || range->Allows(*cell)) continue;
            std::string nearest = range->NearestTo(*cell);
            Log::Error("{}:{}: \"{}\" in the column \"{}\" is no {}; the game plays with{} {}", _dataAsset,
                       entryLines[i], *cell, key, range->InWords(), nearest.empty() ? "out" : "",
                       nearest.empty() ? "it" : nearest);
            // The row must exist, since Cell has just found a text in it, so neither find needs a
            // check. The message comes before the change because cell points into this row: after
            // erase it would dangle, after the assignment it would show the new text.
            auto& row = Data.find(Entries[i])->second;
            if (nearest.empty())
                row.erase(key);
            else
                row.find(key)->second = nearest;
        }
    }
}

// The column of each expected key; 0, where the ids stand, for one that the table lacks.
std::vector<int> DataSetConfig::DetectSerializedColumnsIds(std::string_view header) const {
    std::vector<int> columns(_serializedKeys.size(), 0);
    int column = 0;
    Split(header, GetCurrentSplitSymbol(), [&](std::string_view cell) {
        auto key = std::find(_serializedKeys.begin(), _serializedKeys.end(), cell);
        // The count moves on for skipped cells too, so column - 1 below is the index of the
        // present cell. With the keys "time" and "cost", the header "id,cost,time" gives the
        // columns 2 and 1. Names must match exactly, and columns that no key expects are passed
        // over silently.
        if (column++ == 0 || key == _serializedKeys.end()) return;
        int& place = columns[size_t(key - _serializedKeys.begin())];
        if (place == 0)
            place = column - 1;
        else
            Log::Error("{}:1: the column \"{}\" stands there twice; the first one counts", _dataAsset, cell);
    });
    for (size_t i = 0; i < columns.size(); i++)
        if (columns[i] == 0)
            Log::Error("{}:1: the column \"{}\" is missing; the game plays with its defaults", _dataAsset,
                       _serializedKeys[i]);
    return columns;
}

void DataSetConfig::CreateDatabase(std::string_view line, int number, const std::vector<int>& columns) {
    auto leaveOut = [&](std::string_view reason) {
        Log::Error("{}:{}: {}; the line is left out", _dataAsset, number, reason);
    };
    if (Trim(line).empty()) return leaveOut("an empty line");
    std::vector<std::string_view> cells;
    Split(line, GetCurrentSplitSymbol(), [&cells](std::string_view cell) { cells.push_back(cell); });
    // The highest column in use must exist in this line: for the columns 2 and 1 a line needs
    // three cells, while further cells do no harm. The test for empty comes first because
    // max_element has nothing to point to in an empty list.
    if (!columns.empty() && *std::max_element(columns.begin(), columns.end()) >= int(cells.size()))
        return leaveOut("too few cells");
    // Comes after the checks above, so that a line left out for them doesn't claim its id. For a
    // repeated id try_emplace leaves the earlier row untouched.
    auto [row, isNew] = Data.try_emplace(std::string(cells[0]));
    if (!isNew) return leaveOut("its id stands further up already");

    Entries.emplace_back(cells[0]);
    entryLines.push_back(number);
    for (size_t i = 0; i < columns.size(); i++) {
        const std::string& key = _serializedKeys[i];
        // A key without a column gets no cell, so that Cell answers null and not with the id from
        // column 0.
        if (columns[i] == 0)
            Log::Error(
                "Database Error: Expected serialized key ({}) not present in the Data Asset. "
                "Please update the expected keys accordingly to your data.",
                key);
        else
            row->second.emplace(key, cells[size_t(columns[i])]);
    }
}

// The list of tables isn't a field here; Load fetches it separately.
std::span<const AssetField> DatabaseConfig::Fields() {
    static constexpr AssetField fields[] = {Field<&DatabaseConfig::mainDataSetId>};
    return fields;
}

// Reads just the descriptions of the tables. Their contents follow with Initialize.
DatabaseConfig DatabaseConfig::Load() {
    AssetFile file("config/DatabaseConfig.txt");
    DatabaseConfig config;
    file.Load(config);
    config.allDataSets = file.LoadList<DataSetConfig>("DataSet");
    return config;
}

void DatabaseConfig::Initialize() {
    for (DataSetConfig& dataSet : allDataSets) dataSet.InitializeDatabase();
}

}  // namespace Quillon::Extensions::Database
