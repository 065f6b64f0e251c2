// The folder that holds what the player keeps. As long as it is open no other copy of the game gets in: two
// would overwrite each other's money.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/Store.h"

// A profile that can't be used says in `problem` what the player can do about it. `notice` tells of a
// profile that was damaged: it lies beside the new one under another name.
struct OpenedProfile {
    std::unique_ptr<SettingsStore> store;
    std::string problem;
    std::string notice;
    bool isRescued = false;  // the new one holds what could still be read
};
OpenedProfile OpenProfile(const std::string& folder);
std::string DefaultProfileFolder();  // empty when the user has no home

// Small files beside the profile. A game that keeps nothing has them in memory, like its store.
class ProfileFiles {
public:
    static std::optional<std::string> Read(const std::string& name);
    static bool Write(const std::string& name, std::string_view content);

    // For what comes in parts.
    static bool Append(const std::string& name, std::string_view content);
    static std::optional<size_t> Size(const std::string& name);  // none: there is no such file
    static bool Rename(const std::string& from, const std::string& to);
    static void Remove(const std::string& name);
};
