#include "sdk/PayManager.h"

#include "engine/World.h"
#include "engine/interface/Canvas.h"
#include "sdk/Sys.h"

namespace Qz {

void PayManager::ShowExitPanel() {
    if (IsSupportExit()) return OpenExitGame();
    for (const Canvas* canvas : World::Get().FindAll<Canvas>(true))
        if (SceneObject* panel = Extend::Sys::FindChild(canvas->Object(), "ExitPanel")) panel->Show();
}

}  // namespace Qz
