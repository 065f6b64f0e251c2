#include "engine/Store.h"

#include <algorithm>
#include <bit>
#include <cmath>

#include "engine/ProfileFile.h"

SettingsStore::SettingsStore() = default;

SettingsStore::SettingsStore(std::unique_ptr<ProfileFile> file) : profile(std::move(file)) {
    profile->ReadAll(*this);
}

SettingsStore::~SettingsStore() { ForceToDisk(); }

const SettingsStore::Entry* SettingsStore::Find(std::string_view key, Kind kind) const {
    auto found = entries.find(key);
    return found != entries.end() && found->second.kind == kind ? &found->second : nullptr;
}

bool SettingsStore::Has(std::string_view key) const {
    auto found = entries.find(key);
    return found != entries.end() && found->second.kind != Kind::None;
}

int SettingsStore::GetInt(std::string_view key, int fallback) const {
    const Entry* entry = Find(key, Kind::Int);
    return entry ? entry->whole : fallback;
}

float SettingsStore::GetFloat(std::string_view key, float fallback) const {
    const Entry* entry = Find(key, Kind::Float);
    if (!entry || std::isnan(entry->decimal)) return fallback;
    return std::clamp(entry->decimal, -float(kMostCounted), float(kMostCounted));
}

int SettingsStore::GetCount(std::string_view key, int most) const {
    return std::clamp(GetInt(key), 0, std::max(most, 0));
}

std::string SettingsStore::GetText(std::string_view key, std::string_view fallback) const {
    const Entry* entry = Find(key, Kind::Text);
    return entry ? entry->text : std::string(fallback);
}

SettingsStore::Entries::value_type& SettingsStore::Place(std::string_view key) {
    auto found = entries.find(key);
    return found != entries.end() ? *found : *entries.emplace(key, Entry{}).first;
}

void SettingsStore::Mark(Entries::value_type& entry) {
    if (entry.second.changed || !profile) return;
    entry.second.changed = true;
    changes.push_back(&entry);
}

// Many features write the same value again on every frame: that is no change.
void SettingsStore::SetInt(std::string_view key, int value) {
    auto& place = Place(key);
    Entry& entry = place.second;
    if (entry.kind == Kind::Int && entry.whole == value) return;
    entry.kind = Kind::Int;
    entry.whole = value;
    Mark(place);
}

void SettingsStore::SetFloat(std::string_view key, float value) {
    auto& place = Place(key);
    Entry& entry = place.second;
    bool same = std::bit_cast<uint32_t>(entry.decimal) == std::bit_cast<uint32_t>(value);
    if (entry.kind == Kind::Float && same) return;
    entry.kind = Kind::Float;
    entry.decimal = value;
    Mark(place);
}

void SettingsStore::SetText(std::string_view key, std::string_view value) {
    auto& place = Place(key);
    Entry& entry = place.second;
    if (entry.kind == Kind::Text && entry.text == value) return;
    entry.kind = Kind::Text;
    entry.text = value;
    Mark(place);
}

void SettingsStore::Delete(std::string_view key) {
    auto found = entries.find(key);
    if (found == entries.end() || found->second.kind == Kind::None) return;
    found->second.kind = Kind::None;
    Mark(*found);
}

void SettingsStore::DeleteAll() {
    for (auto& entry : entries) {
        if (entry.second.kind == Kind::None) continue;
        entry.second.kind = Kind::None;
        Mark(entry);
    }
}

void SettingsStore::EndFrame() {
    // Unwritten changes stay marked and go with a later frame.
    if (changes.empty() || !profile->Write(changes)) return;
    for (auto* entry : changes) entry->second.changed = false;
    changes.clear();
}

void SettingsStore::ForceToDisk() {
    if (!profile) return;
    EndFrame();
    if (!IsSaved()) {  // there may be no later frame
        profile->MakeRoom();
        EndFrame();
    }
    profile->ForceToDisk();
}

namespace {
std::unique_ptr<SettingsStore>& Current() {
    static auto store = std::make_unique<SettingsStore>();
    return store;
}
}  // namespace

SettingsStore& Store() { return *Current(); }

std::unique_ptr<SettingsStore> ReplaceStore(std::unique_ptr<SettingsStore> next) {
    if (!next) next = std::make_unique<SettingsStore>();
    std::swap(Current(), next);
    return next;
}
