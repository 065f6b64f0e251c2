#include "engine/ProfileRemains.h"

#include <algorithm>
#include <memory>

namespace {
constexpr size_t kPage = 4096;
constexpr int kRoot = 2;  // the page where the settings begin

struct Closer {
    void operator()(sqlite3* file) const { sqlite3_close(file); }
    void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
    void operator()(unsigned char* memory) const { sqlite3_free(memory); }
};
template <class T>
using Owned = std::unique_ptr<T, Closer>;

Owned<sqlite3> OpenInMemory() {
    sqlite3* file = nullptr;
    sqlite3_open(":memory:", &file);
    return Owned<sqlite3>(file);
}

Owned<sqlite3_stmt> Prepare(sqlite3* file, const char* sql) {
    sqlite3_stmt* statement = nullptr;
    sqlite3_prepare_v2(file, sql, -1, &statement, nullptr);
    return Owned<sqlite3_stmt>(statement);
}

// The first page says the same in every profile: that of a new one replaces it, whatever became of it.
bool ReplaceFirstPage(std::string& content, const char* table) {
    constexpr size_t kPageCount = 28;  // where it stands; 0: as many as there are
    Owned<sqlite3> fresh = OpenInMemory();
    sqlite3_exec(fresh.get(), table, nullptr, nullptr, nullptr);
    sqlite3_int64 size = 0;
    Owned<unsigned char> pages(sqlite3_serialize(fresh.get(), "main", &size, 0));
    if (!pages || size < sqlite3_int64(kPage)) return false;
    content.resize((content.size() + kPage - 1) / kPage * kPage);
    std::copy_n(pages.get(), kPage, content.begin());
    std::fill_n(content.begin() + kPageCount, 4, '\0');
    return true;
}

// Copies all that hangs below one page, up to the first damage.
bool CopyBelow(int page, sqlite3* from, sqlite3_stmt* put) {
    std::string lookThere =
        "PRAGMA writable_schema = ON; UPDATE sqlite_schema SET rootpage = " + std::to_string(page) +
        "; PRAGMA writable_schema = RESET";
    sqlite3_exec(from, lookThere.c_str(), nullptr, nullptr, nullptr);
    Owned<sqlite3_stmt> rows = Prepare(from, "SELECT key, value FROM settings");
    bool hasAny = false;
    while (rows && sqlite3_step(rows.get()) == SQLITE_ROW) {
        hasAny = true;
        for (int column : {0, 1})
            sqlite3_bind_value(put, column + 1, sqlite3_column_value(rows.get(), column));
        sqlite3_step(put);
        sqlite3_reset(put);
    }
    return hasAny;
}
}  // namespace

bool CopyRemains(std::string content, const char* table, sqlite3* into) {
    constexpr char kLeaf = 10;  // how a page begins that holds nothing but settings
    if (content.size() <= kPage || !ReplaceFirstPage(content, table)) return false;
    Owned<sqlite3> from = OpenInMemory();
    auto* memory = reinterpret_cast<unsigned char*>(content.data());
    auto size = sqlite3_int64(content.size());
    if (sqlite3_deserialize(from.get(), "main", memory, size, size, 0) != SQLITE_OK) return false;

    sqlite3_exec(into, "BEGIN", nullptr, nullptr, nullptr);
    Owned<sqlite3_stmt> put = Prepare(into, "INSERT OR IGNORE INTO settings VALUES (?, ?)");
    // The usual way first: a page that is out of use may hold older values.
    bool hasAny = CopyBelow(kRoot, from.get(), put.get());
    for (size_t page = kRoot + 1; page <= content.size() / kPage; page++)
        if (content[(page - 1) * kPage] == kLeaf) hasAny |= CopyBelow(int(page), from.get(), put.get());
    sqlite3_exec(into, "COMMIT", nullptr, nullptr, nullptr);
    return hasAny;
}
