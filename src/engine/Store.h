// Keeps things from one day to the next: money, levels, bought rooms.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/TextMap.h"

class ProfileFile;

// Values under text keys. That a key is there at all often carries the meaning, so reading never creates one.
// All writes of one frame become durable together or not at all: a payment is never half booked.
class SettingsStore {
public:
    static constexpr int kMostCounted = 1'000'000'000;

    SettingsStore();  // kept in memory only
    explicit SettingsStore(std::unique_ptr<ProfileFile> profile);
    ~SettingsStore();

    bool Has(std::string_view key) const;
    // A key that is missing or holds another type reads as `fallback`. A damaged or restored profile may hold
    // any number: decimals read as ones that every other kind of number has room for, the nearest counts.
    int GetInt(std::string_view key, int fallback = 0) const;
    float GetFloat(std::string_view key, float fallback = 0) const;
    // A count or a place in a list: from 0 to `most`, and there is always room for one more.
    int GetCount(std::string_view key, int most = kMostCounted) const;
    // Lasts until the key is written again; a copy is for longer.
    std::string_view GetText(std::string_view key, std::string_view fallback = {}) const;

    // Readable at once, durable with the end of the frame.
    void SetInt(std::string_view key, int value);
    void SetFloat(std::string_view key, float value);
    void SetText(std::string_view key, std::string_view value);
    void Delete(std::string_view key);
    void DeleteAll();

    // The last act of a frame: its writes go into the profile as one batch.
    void EndFrame();
    // Before a pause, a scene change and the end: ends the frame and waits until the disk has it.
    void ForceToDisk();
    bool IsSaved() const { return changes.empty(); }  // false: the disk took not all of it
    std::string Folder() const;                       // where the profile lies; empty: kept in memory only

private:
    friend class ProfileFile;
    friend class ProfileFiles;
    enum class Kind : uint8_t { None, Int, Float, Text };
    struct Entry {
        Kind kind = Kind::None;  // None: deleted; the place stays for the next write
        bool changed = false;    // since the last batch
        int32_t whole = 0;
        float decimal = 0;
        std::string text;
    };
    using Entries = TextMap<Entry>;

    const Entry* Find(std::string_view key, Kind kind) const;
    Entries::value_type& Place(std::string_view key);
    void Mark(Entries::value_type& entry);
    void FindProfile();

    Entries entries;
    std::vector<Entries::value_type*> changes;
    std::unique_ptr<ProfileFile> profile;
    TextMap<std::string> files;  // those that would lie beside a profile
};

// The store of the running game; in memory until another one takes its place.
SettingsStore& Store();
// None is an empty one in memory. Hands back the one that served so far.
std::unique_ptr<SettingsStore> ReplaceStore(std::unique_ptr<SettingsStore> next);
