// The profile in the browser's own storage.
#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/Event.h"
#include "engine/ProfileKeys.h"
#include "engine/Store.h"
#include "engine/formats/Json.h"

// The whole profile is one text, written with every frame that changes it: it is never half there, and a page
// that is closed at any moment loses nothing. A browser that is killed does: it puts its storage on the disk
// once a minute at most. The app has a file of its own instead.
class ProfileFile {
public:
    static inline Saving saving = Saving::Works;  // at the last write
    static inline Event<Saving> savingChanged;    // for the player's eyes

    static std::vector<ProfileKey> KeysOf(const SettingsStore& store);

    // None when what is there can't be read.
    static std::unique_ptr<ProfileFile> Open(const std::string& name);
    void ReadAll(SettingsStore& store);
    bool Write(const std::vector<SettingsStore::Entries::value_type*>& changes);
    void ForceToDisk() {}
    void MakeRoom() {}
    bool HasVanished() const { return false; }
    std::string folder;

private:
    explicit ProfileFile(std::string name) : name(std::move(name)) {}
    Saving Obstacle() const;
    void Put(const std::string& key, std::string value);  // its first letter is the kind

    std::string name;
    Json found;  // until the store has read it
    // `"key":"value"` by key. While money flies each frame writes: only what has changed is put into words.
    std::map<std::string, std::string, std::less<>> members;
    bool isFailing = false;
};
