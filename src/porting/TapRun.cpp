#include "porting/TapRun.h"

#include "engine/Clock.h"
#include "engine/DeveloperMode.h"
#include "engine/Log.h"
#include "sdk/AndroidBridge.h"
#include "sdk/CoreManager.h"

namespace Kx {

void TapRun::OnCreated() {
    Object().Need<Button>().onClick.Add(*this, [this] { Tap(); });
}

void TapRun::Tap() {
    if (!DeveloperMode::isOn) return;
    double now = Clock::Get().RealSeconds();
    if (now - std::exchange(_lastTap, now) > double(ResetTime)) _tapCount = 0;
    if (++_tapCount < RequiredTapCount) return;
    _tapCount = 0;
    onClick();
    Log::Info("{} opens the testers' window", Object().Name());
    OpenDialog();
}

void MultiTap5Button::OpenDialog() { Qz::AndroidBridge::CallActivityFun("screenDebugDialog"); }
void tovrasel::OpenDialog() { Qz::CoreManager::ShowTqDebugDialog(); }

}  // namespace Kx
