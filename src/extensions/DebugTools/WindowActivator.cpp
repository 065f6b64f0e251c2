/*
 * Shows and hides the window's object and, with pauseGameOnOpened set, stops the clock and
 * restarts it at normal speed.
 */
#include "extensions/DebugTools/WindowActivator.h"

#include "engine/Clock.h"

namespace Quillon::Extensions::DebugTools {

void WindowActivator::Open() {
    Object().Show();
    if (pauseGameOnOpened) Clock::Get().SetScale(0);
}

void WindowActivator::Close() {
    Object().Hide();
    if (pauseGameOnOpened) Clock::Get().SetScale(1);
}

}  // namespace Quillon::Extensions::DebugTools
