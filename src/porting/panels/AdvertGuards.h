// Small helpers for panels with adverts: each does one thing when its panel opens, and takes it back when the
// panel closes.
#pragma once
#include "engine/Log.h"
#include "porting/AD.h"
#include "porting/GameCtrl.h"
#include "porting/GameTest.h"

namespace Kx {

// The advert for other games shows with this panel.
class SetMyHuTui final : public Component {
public:
    void OnShown() override { AD::ShowHutui(); }
    void OnHidden() override { AD::CloseHutui(); }
};

// The advert for other games is over once this panel opens.
class CloseHuTuiScript final : public Component {
public:
    void OnShown() override { AD::CloseHutui(); }
};

// Shows what stands around the advert for other games only where there is one.
class HuTuiManager final : public Component {
public:
    Ref<SceneObject> hutuiGo;

    void OnStarted() override { GameTest::MySetActive(hutuiGo.Get(), GameTest::OpenHutui); }
};

// No banner while this panel is open.
class CloseLoadMsgStatus final : public Component {
public:
    void OnShown() override {
        myShowLoadMsg = AD::isLoadMsgOpened;
        showingH = AD::isShowingH;
        if (myShowLoadMsg) AD::CloseLoadMsg();
    }
    void OnHidden() override {
        if (!myShowLoadMsg) return;
        Log::Info("物体名称===003》{}", Object().Name());
        AD::ShowLoadMsg(showingH);
    }

private:
    bool showingH = false, myShowLoadMsg = false;
};

// Stands higher where a banner may lie below, and stays there.
class SetLoadMsgPosY final : public Component {
public:
    float gapY = 200;

    void OnShown() override {
        if (!std::exchange(b_initPos, true)) loadmsgPos = Object().LocalPosition() + Vector3(0, gapY, 0);
        if (GameCtrl::EnableLoadMsg) Object().SetLocalPosition(loadmsgPos);
    }

private:
    bool b_initPos = false;
    Vector3 loadmsgPos{0};
};

// The usual label makes way for the golden one, wherever that may come from.
class MySetLabelVis final : public Component {
public:
    Ref<SceneObject> normalLabel, goldLabel;

    void OnShown() override { Run(KeepApart()); }
    void OnHidden() override { Choose(); }

private:
    Routine KeepApart() {
        co_await NextFrame();
        co_await NextFrame();
        for (;;) {
            Choose();
            co_await Seconds(0.5);
        }
    }
    void Choose() {
        bool isGold = goldLabel && goldLabel->IsShown();
        if (normalLabel) normalLabel->SetLocalScale(isGold ? 0.0f : 1.0f);
    }
};

}  // namespace Kx
