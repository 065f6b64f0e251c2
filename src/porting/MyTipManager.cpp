#include "porting/MyTipManager.h"

#include <algorithm>

#include "engine/Clock.h"
#include "porting/GameTest.h"

namespace Kx {

void MyTipManager::ShowTip(std::string_view tip) {
    MyTipManager& manager = *Instance();
    if (manager.tipText) manager.tipText->SetText(tip);
    GameTest::MySetActive(manager.tipGo.Get(), true);
    manager.Stop(manager.myCor);
    manager.myCor = manager.Run(manager.HideTip());
}

void MyTipManager::EndTip() {
    if (MyTipManager* manager = Existing(); manager && manager->tipGo) manager->tipGo->Hide();
}

// By the real clock: the settings stop the other one, and it would cover them for good. A long frame, in
// which a scene is built, counts little.
Routine MyTipManager::HideTip() {
    constexpr double kReading = 2, kLongestFrame = 0.1;  // seconds
    for (double left = kReading; left > 0; left -= std::min(Clock::Get().RealFrameSeconds(), kLongestFrame))
        co_await NextFrame();
    GameTest::MySetActive(tipGo.Get(), false);
}

}  // namespace Kx
