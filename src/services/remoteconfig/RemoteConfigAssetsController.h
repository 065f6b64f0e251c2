#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/AssetField.h"
#include "engine/Component.h"

namespace Quillon::Extensions::RemoteConfigAssets {

// Which fields a remote service may overwrite, by their type and name.
class RemoteConfigAssetsConfig {
public:
    std::vector<AnyAsset> remotelyControlledConfigAssets;
    bool runOnStart = false;
    bool checkBooleans = true;
    bool checkIntegers = true;
    bool checkFloats = true;
    bool checkStrings = true;
    bool checkEnums = true;
    bool checkListsIntegers = true;
    bool checkListsFloats = true;
    bool checkListsStrings = true;
    bool useConfigAssetNamePrefix = true;  // "Economy_price" instead of "price"
    std::vector<std::string> excludedParameters;
    bool printDebugs = false;

    static std::span<const AssetField> Fields();
    bool IsTypeSupported(FieldType type) const;
    bool IsFieldExcluded(std::string_view fieldName) const;
};

// Lets a remote service overwrite fields of configuration assets by their names. The game has no such
// service: every field keeps its value, and a developer can see which ones would be asked for.
class RemoteConfigAssetsController final : public Component {
public:
    RemoteConfigAssetsConfig _config;

    void OnCreated() override;
    void OnStarted() override;

    void OverrideConfigAssets(bool success);
    // A text that doesn't fit leaves the field as it was.
    static void SetField(const AnyAsset& asset, const AssetField& field, std::string_view remoteText);
    static bool IsBooleanTrue(std::string_view text);
    static bool IsBooleanFalse(std::string_view text);

private:
    std::string GetRemoteValue(const std::string& remoteName) const;
};

}  // namespace Quillon::Extensions::RemoteConfigAssets
