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
std::optional<std::string> ProfileFiles::Read(const std::string& name) {
    std::optional<std::string> text = BrowserStorage::Read("hospital/" + name);
    return text ? Base64Decode(*text) : std::nullopt;
}

bool ProfileFiles::Write(const std::string& name, std::string_view content) {
    return BrowserStorage::Write("hospital/" + name, Base64Encode(content));
}
