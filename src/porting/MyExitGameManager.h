// Asks whether to leave the game, where the store has no such question of its own. Testers find their tools
// there too.
#pragma once
#include "porting/SingletonComponent.h"

namespace Kx {

class MyExitGameManager final : public SingletonComponent<MyExitGameManager> {
public:
    static constexpr const char* kName = "Kx.MyExitGameManager";

    void ShowExit();
    void OnSureBtnClick();
    void OnCancleBtnClick() { ClosePanel(); }
    void ClosePanel();
    void SetJumpAds();
    void SetGameSpeed(int idx);  // 1, 3 or 5 times

    Ref<SceneObject> exitgameGo, tools;
};

// On the panel itself: however it closes, the back key works again.
class ExitPopup final : public Component {
public:
    void OnClickSure();
    void OnClickCancle();
    void OnHidden() override;
};

// The same question without a manager: the program ends itself, whether a phone listens or not.
class ExitPanel final : public Component {
public:
    static void SureClick();
    void CancleClick() { Object().Hide(); }
};

}  // namespace Kx
