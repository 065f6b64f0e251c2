// All configuration that designers set, to be tried out while the game runs. Nothing of it is kept.
#pragma once
#include <string>
#include <vector>

#include "engine/AssetField.h"
#include "extensions/DebugTools/WindowActivator.h"

namespace Quillon::Extensions::DebugTools {

struct ScriptableInspectorConfig {
    std::vector<AnyAsset> configs;

    static ScriptableInspectorConfig Get();
    static std::string_view NameOf(FieldType type);
    static Color GetColorForType(FieldType type);
    std::string Text() const;  // a line for each field: asset, name and value
    void CopyDataToClipboard() const;
};

WindowActivator& AddScriptableInspectorWindow(SceneObject& canvas);

}  // namespace Quillon::Extensions::DebugTools
