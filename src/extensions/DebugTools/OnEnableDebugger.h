// Tell in the log when their object is shown and hidden. The console's `trace` puts them on anything.
#pragma once
#include "engine/Log.h"
#include "engine/SceneObject.h"

namespace Quillon::Extensions::DebugTools {

class OnEnableDebugger final : public Component {
public:
    void OnShown() override { Log::Info("on enable debugger {}", Object().Path()); }
};

class OnDisableDebugger final : public Component {
public:
    void OnHidden() override { Log::Info("on disable debugger {}", Object().Path()); }
};

}  // namespace Quillon::Extensions::DebugTools
