#include "porting/MyTipManager.h"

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

Routine MyTipManager::HideTip() {
    co_await RealSeconds(2);  // the settings stop the other clock, and it would cover them for good
    GameTest::MySetActive(tipGo.Get(), false);
}

}  // namespace Kx
