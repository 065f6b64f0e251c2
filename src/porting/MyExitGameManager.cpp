#include "porting/MyExitGameManager.h"

#include "core/DeveloperMode.h"
#include "engine/Clock.h"
#include "porting/GameCtrl.h"
#include "porting/GameTest.h"
#include "porting/Platform.h"

namespace Kx {

void MyExitGameManager::ShowExit() {
    if (tools) tools->SetActive(DeveloperMode::isOn);
    GameTest::MySetActive(exitgameGo.Get(), true);
}

void MyExitGameManager::OnSureBtnClick() {
    Platform::ApplicationExit();
    ClosePanel();
}

void MyExitGameManager::ClosePanel() {
    GameCtrl::showExit = false;
    GameTest::MySetActive(exitgameGo.Get(), false);
}

void MyExitGameManager::SetJumpAds() {
    if (!DeveloperMode::isOn) return;
    GameTest::isSkipPlaqueAd = !GameTest::isSkipPlaqueAd;
    GameTest::isSkipVideoAd = !GameTest::isSkipVideoAd;
}

void MyExitGameManager::SetGameSpeed(int idx) {
    if (!DeveloperMode::isOn) return;
    if (idx != 1 && idx != 3 && idx != 5) return;
    Clock::Get().SetScale(idx);
    Clock::Get().SetPhysicsStepSeconds(0.02 * idx);
}

void ExitPopup::OnHidden() { GameCtrl::showExit = false; }

}  // namespace Kx
