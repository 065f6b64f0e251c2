#include "extensions/DebugTools/QuillonDebugTools.h"

#include "engine/DeveloperMode.h"
#include "engine/Input.h"
#include "engine/World.h"

namespace Quillon::Extensions::DebugTools {

void QuillonDebugTools::OnCreated() { World::Get().KeepAcrossScenes(Object()); }

void QuillonDebugTools::OnFrame() {
    constexpr size_t kThird = 2;
    constexpr Key kF2{int(Key::F1) + 1};
    if (!DeveloperMode::isOn) return;
    const auto& touches = Input::Touches();
    bool isThirdDown = touches.size() > kThird && touches[kThird].phase == TouchPhase::Began;
    if (isThirdDown || Input::IsKeyDown(kF2)) mainWindowActivator->Open();
}

}  // namespace Quillon::Extensions::DebugTools
