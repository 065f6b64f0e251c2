// Lets a tester feel every vibration that the game knows.
#pragma once
#include "extensions/DebugTools/WindowActivator.h"

namespace Quillon::Extensions::DebugTools {

WindowActivator& AddVibrationTest(SceneObject& canvas);

}  // namespace Quillon::Extensions::DebugTools
