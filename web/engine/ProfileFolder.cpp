#include "engine/ProfileFolder.h"

#include "engine/BrowserStorage.h"
#include "engine/ProfileFile.h"
#include "engine/formats/Packing.h"

std::string DefaultProfileFolder() { return "hospital"; }

OpenedProfile OpenProfile(const std::string& folder) {
    BrowserStorage::Claim();
    if (auto profile = ProfileFile::Open(folder))
        return {std::make_unique<SettingsStore>(std::move(profile)), "", ""};

    std::string aside = folder + ".damaged";
    BrowserStorage::Write(aside, BrowserStorage::Read(folder).value_or(""));
    BrowserStorage::Remove(folder);
    return {std::make_unique<SettingsStore>(ProfileFile::Open(folder)), "",
            "Your profile was damaged, so a new one begins. The damaged one was kept as " + aside};
}

// They may hold any bytes, the browser takes only text.
static std::string PlaceOf(const std::string& name) { return "hospital/" + name; }

std::optional<std::string> ProfileFiles::Read(const std::string& name) {
    std::optional<std::string> text = BrowserStorage::Read(PlaceOf(name));
    return text ? Base64Decode(*text) : std::nullopt;
}

bool ProfileFiles::Write(const std::string& name, std::string_view content) {
    return BrowserStorage::Write(PlaceOf(name), Base64Encode(content));
}

bool ProfileFiles::Append(const std::string& name, std::string_view content) {
    return Write(name, Read(name).value_or("") + std::string(content));
}

std::optional<size_t> ProfileFiles::Size(const std::string& name) {
    std::optional<std::string> content = Read(name);
    return content ? std::optional(content->size()) : std::nullopt;
}

bool ProfileFiles::Rename(const std::string& from, const std::string& to) {
    std::optional<std::string> content = Read(from);
    if (!content || !Write(to, *content)) return false;
    Remove(from);
    return true;
}

void ProfileFiles::Remove(const std::string& name) { BrowserStorage::Remove(PlaceOf(name)); }
