// The same for every kind of profile file.
#include <algorithm>

#include "engine/ProfileFile.h"

std::vector<ProfileFile::Kept> ProfileFile::KeysOf(const SettingsStore& store) {
    using Kind = SettingsStore::Kind;
    std::vector<Kept> keys;
    for (const auto& [key, entry] : store.entries)
        if (entry.kind != Kind::None)
            keys.push_back({key, entry.kind == Kind::Int     ? Kept::Whole
                                 : entry.kind == Kind::Float ? Kept::Decimal
                                                             : Kept::Text});
    std::ranges::sort(keys, {}, &Kept::key);
    return keys;
}
