#include "features/DeparmentPanelnScene.h"

#include "core/FakeLoading.h"
#include "engine/Parts.h"
#include "engine/Store.h"
#include "engine/drawing/ModelView.h"
#include "engine/interface/Image.h"
#include "engine/interface/Label.h"
#include "features/DepartmentPanelControl.h"
#include "mechanics/progress/GuideSteps.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/screen/CameraDirector.h"

static constexpr const char* kKnown = "DeparmentTutorial";

bool DeparmentPanelnScene::IsKnown() { return Store().GetInt(kKnown) != 0; }

void DeparmentPanelnScene::OnStarted() {
    TutorialShow = !IsKnown();
    SetShown(panelButton, !TutorialShow);
    SetLamp(DepartmentPanelControl::Instance()->HasPrize());
    if (TutorialShow) Run(Introduce());
}

// ---- The first time

Routine DeparmentPanelnScene::Introduce() {
    board->Hide(), triggerPoint->Hide();
    co_await FakeLoading::Gone();
    CameraDirector& camera = Hospital().Camera();
    co_await camera.Ended(camera.ShowPoint(
        {.target = triggerPoint, .duration = 1.8f, .scaleTargetY = board, .Active = {triggerPoint}}));
    constexpr float kLift = 3;
    co_await InviteUntil(triggerPoint->Position(), kLift, [this] { return !TutorialShow; });
}

// A hand points at the first department, whose bar fills once more.
void DeparmentPanelnScene::PanelTutorialVoid() {
    constexpr double kFilling = 1.5, kUntilThen = 0.15;
    TutorialShow = false;
    Store().SetInt(kKnown, 1);
    SetShown(panelButton, true);
    PanelTutorial->Show();
    PanelTutorial->SetLocalScale(0.0f);
    ScaleTo(*PanelTutorial, 1, 0.5).After(0.5);
    const DeparmentUI& first = DepartmentPanelControl::Instance()->UIList.front();
    Label& text = first.DepartmentFillText;
    float fill = std::exchange(first.FillImage.fillAmount, 0.0f);
    TweenField(first.FillImage, first.FillImage.fillAmount, fill, kFilling)
        .With(Ease::OutQuart)
        .After(kUntilThen);
    TweenValue(text, 0.0f, float(std::atoi(text.text.c_str())), kFilling,
               [&text](float percent) { text.SetText(std::to_string(int(percent)) + "%"); })
        .With(Ease::OutQuart)
        .After(kUntilThen);
}

// ---- The player steps in

bool DeparmentPanelnScene::IsWorthAVisit() const {
    return TutorialShow || DepartmentPanelControl::Instance()->HasPrize();
}

void DeparmentPanelnScene::LetIn(bool isSomebodyThere) {
    constexpr float kOpen = -100;  // degrees
    KillTweens(*door);
    LocalRotateTo(*door, FromEuler({0, isSomebodyThere ? kOpen : 0, 0}), 0.5);
}

void DeparmentPanelnScene::OpenPanel() {
    SetShown(PanelTutorial, false);
    DepartmentPanelControl::Instance()->Open();
    if (TutorialShow) PanelTutorialVoid();
}

void DeparmentPanelnScene::SetLamp(bool isBlinking) {
    if (isBlinking == blinking.IsAlive()) return;
    blinking.Kill();
    Lamp->SetColor(kLampGlass, LampOffColor);
    if (!isBlinking) return;
    blinking = TweenValue(*Lamp, LampOnColor, LampOffColor, 0.5, [lamp = Lamp.Get()](Color color) {
                   lamp->SetColor(kLampGlass, color);
               }).Loops(kEndless, LoopKind::BackAndForth);
}
