/*
 * Goes through the fields of the listed assets and writes a remote text into those whose type is
 * switched on and whose name isn't excluded. OverrideConfigAssets selects the fields and asks
 * GetRemoteValue, and SetField brings the answer into the spelling that the field is given.
 * GetRemoteValue answers with an empty text, which means no override, so this walk leaves the
 * fields as they are.
 */
#include "services/remoteconfig/RemoteConfigAssetsController.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/World.h"

namespace Quillon::Extensions::RemoteConfigAssets {

std::span<const AssetField> RemoteConfigAssetsConfig::Fields() {
    using Config = RemoteConfigAssetsConfig;
    static constexpr AssetField fields[] = {
        Field<&Config::runOnStart>,         Field<&Config::checkBooleans>,
        Field<&Config::checkIntegers>,      Field<&Config::checkFloats>,
        Field<&Config::checkStrings>,       Field<&Config::checkEnums>,
        Field<&Config::checkListsIntegers>, Field<&Config::checkListsFloats>,
        Field<&Config::checkListsStrings>,  Field<&Config::useConfigAssetNamePrefix>,
        Field<&Config::excludedParameters>, Field<&Config::printDebugs>};
    return fields;
}

// A type without a case here is refused, so a new FieldType stays out of reach until it gets one.
bool RemoteConfigAssetsConfig::IsTypeSupported(FieldType type) const {
    switch (type) {
        case FieldType::Flag:
            return checkBooleans;
        case FieldType::Int:
            return checkIntegers;
        case FieldType::Float:
            return checkFloats;
        case FieldType::Text:
            return checkStrings;
        case FieldType::Enum:
            return checkEnums;
        case FieldType::IntList:
            return checkListsIntegers;
        case FieldType::FloatList:
            return checkListsFloats;
        case FieldType::TextList:
            return checkListsStrings;
        default:
            return false;
    }
}

bool RemoteConfigAssetsConfig::IsFieldExcluded(std::string_view fieldName) const {
    return std::find(excludedParameters.begin(), excludedParameters.end(), fieldName) !=
           excludedParameters.end();
}

void RemoteConfigAssetsController::OnCreated() { World::Get().KeepAcrossScenes(Object()); }

// With runOnStart off nothing happens until someone calls OverrideConfigAssets.
void RemoteConfigAssetsController::OnStarted() {
    if (_config.runOnStart) OverrideConfigAssets(true);
}

void RemoteConfigAssetsController::OverrideConfigAssets(bool success) {
    if (!success) return;
    for (const AnyAsset& asset : _config.remotelyControlledConfigAssets)
        for (const AssetField& field : asset.fields) {
            if (!_config.IsTypeSupported(field.type)) continue;
            std::string remoteName =
                (_config.useConfigAssetNamePrefix ? asset.name + "_" : "").append(field.name);
            // The name is compared with its prefix already added. With the prefix in use, the list
            // has to say "Economy_price"; a plain "price" would exclude nothing.
            if (_config.IsFieldExcluded(remoteName)) continue;
            std::string remoteText = GetRemoteValue(remoteName);
            // Since an empty answer means no override, a text field can't be emptied from remote.
            if (!remoteText.empty()) SetField(asset, field, remoteText);
        }
}

// There is nobody to ask.
std::string RemoteConfigAssetsController::GetRemoteValue(const std::string& remoteName) const {
    if (_config.printDebugs) Log::Info("[RemoteConfigAssets] CHECKED FIELD: {} HAS NO OVERRIDE", remoteName);
    return "";
}

// Knows just these spellings. Others, such as "tRUE" or " 1", are neither true here nor false in
// IsBooleanFalse, and asNumber passes them on unchanged.
bool RemoteConfigAssetsController::IsBooleanTrue(std::string_view text) {
    return text == "1" || text == "1.0" || text == "true" || text == "True" || text == "TRUE";
}

bool RemoteConfigAssetsController::IsBooleanFalse(std::string_view text) {
    return text == "0" || text == "0.0" || text == "false" || text == "False" || text == "FALSE";
}

void RemoteConfigAssetsController::SetField(const AnyAsset& asset, const AssetField& field,
                                            std::string_view remoteText) {
    // The service may say "true" where the game counts.
    auto asNumber = [](std::string_view text) {
        // "True" and "1.0" both become "1", "false" becomes "0", and "2.5" stays as it is.
        return IsBooleanTrue(text) ? "1" : IsBooleanFalse(text) ? "0" : text;
    };
    std::string text(remoteText);
    switch (field.type) {
        case FieldType::Flag:
            text = IsBooleanTrue(remoteText) ? "true" : "false";
            break;
        case FieldType::Int:
        case FieldType::Float:
            text = asNumber(remoteText);
            break;
        case FieldType::IntList:
        case FieldType::FloatList:
            text.clear();
            // Items are converted one by one: "true;2;0.0" grows into "1;2;0;", and the pop_back
            // below takes off the last separator. That call needs a text that isn't empty, so it
            // relies on Split handing over at least one item.
            Split(remoteText, ';', [&](std::string_view item) { text.append(asNumber(item)) += ';'; });
            text.pop_back();
            break;
        // Texts, enums and lists of texts are written just as they came; there a "true" remains a
        // word.
        default:
            break;
    }
    field.write(asset.asset, text);
}

}  // namespace Quillon::Extensions::RemoteConfigAssets
