#include "porting/MyExitGameManager.h"

#include "engine/DeveloperMode.h"
#include "engine/Log.h"
#include "porting/GameCtrl.h"
#include "porting/GameTest.h"
#include "porting/Platform.h"

namespace Kx {

namespace {
// The phone's native half ends the game where there is one.
void LeaveGame() { Qz::AndroidBridge::IsConnected() ? Platform::ApplicationExit() : ExitPanel::SureClick(); }
}  // namespace

void MyExitGameManager::ShowExit() {
    if (tools) tools->SetActive(DeveloperMode::isOn);
    GameTest::MySetActive(exitgameGo.Get(), true);
}

void MyExitGameManager::OnSureBtnClick() {
    LeaveGame();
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
    DeveloperMode::SetGameSpeed(idx);
}

void ExitPopup::OnClickSure() {
    Log::Info("OnClickSure=>{}", Qz::AndroidBridge::IsConnected());
    LeaveGame();
    Object().Hide();
}

void ExitPopup::OnClickCancle() {
    Log::Info("OnClickCancle");
    Object().Hide();
}

void ExitPopup::OnHidden() { GameCtrl::showExit = false; }

void ExitPanel::SureClick() {
    if (World::Get().endProgram) World::Get().endProgram();
}

}  // namespace Kx
