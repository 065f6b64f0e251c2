// The files that come with the game, and where they lie.
#pragma once
#include <optional>
#include <string>
#include <string_view>

const char* GameVersion();

// The folder of the game's own files. Tests may put another one in its place.
const std::string& AssetFolder();
void SetAssetFolder(std::string folder);

// None when the file can't be read; the caller says what is missing.
std::optional<std::string> ReadFile(const std::string& path);
std::optional<std::string> ReadAsset(std::string_view name);
// A name from outside that can't lead out of the folder in which it is looked up.
bool StaysInFolder(std::string_view name);
// Written beside the target and renamed, so the old content survives a failure.
bool WriteFile(const std::string& path, std::string_view content);
