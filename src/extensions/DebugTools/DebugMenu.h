// The developers' menu over every scene. Without the developer mode there is none.
#pragma once

namespace Quillon::Extensions::DebugTools {

inline constexpr float kWindowWidth = 592;  // of what lies on a window's card

void AddDebugMenu();

}  // namespace Quillon::Extensions::DebugTools
