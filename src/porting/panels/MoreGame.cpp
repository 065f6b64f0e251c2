#include "porting/panels/MoreGame.h"

#include "engine/Log.h"
#include "porting/GameTest.h"
#include "sdk/PayManager.h"

namespace Kx {

void MoreGame::ShowButton() {
    if (moreGame) moreGame->Object().SetActive(GameTest::isOppoChanel);
}

void MoreGame::OnShown() {
    if (moreGame) moreGame->onClick.Add(*this, [this] { OnClickMoreGame(); });
}

void MoreGame::OnHidden() {
    if (moreGame) moreGame->onClick.Remove(*this);
}

void MoreGame::OnClickMoreGame() {
    Log::Info("更多精彩");
    Qz::PayManager::OpenMoreGame();
}

}  // namespace Kx
