// The developers' menu over every scene. Without the developer mode there is none.
#pragma once

namespace Quillon::Extensions::DebugTools {

void AddDebugMenu();

}  // namespace Quillon::Extensions::DebugTools
