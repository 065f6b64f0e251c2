#include "engine/ProfileKeys.h"

#include <algorithm>

#include "engine/ProfileFile.h"

// The same for every kind of profile file.
std::vector<ProfileKey> ProfileFile::KeysOf(const SettingsStore& store) {
    using Kind = SettingsStore::Kind;
    std::vector<ProfileKey> keys;
    for (const auto& [key, entry] : store.entries)
        if (entry.kind != Kind::None)
            keys.push_back({key, entry.kind == Kind::Int     ? ProfileKey::Whole
                                 : entry.kind == Kind::Float ? ProfileKey::Decimal
                                                             : ProfileKey::Text});
    std::ranges::sort(keys, {}, &ProfileKey::name);
    return keys;
}
