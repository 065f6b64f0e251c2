#include "features/CharacterManagerArea.h"

#include "core/FakeLoading.h"
#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "features/CharacterManager.h"
#include "mechanics/CameraDirector.h"
#include "mechanics/GuideSteps.h"
#include "mechanics/ScreenHold.h"

void CharacterManagerArea::OnShown() {
    if (!CharacterManager::IsTrialTaken()) {
        Run(StartTutorial());
        return;
    }
    cabinObject->Show();
    triggerPoint->Show();
}

// The camera shows the cabin, and an arrow waits there.
Routine CharacterManagerArea::StartTutorial() {
    co_await FakeLoading::Gone();
    co_await Seconds(1);
    co_await WaitForScreen({ScreenNeed::CameraFree});
    Hospital().Camera().ShowPoint(
        {.target = triggerPoint, .duration = 1.75f, .scaleTarget = cabinObject, .Active = {triggerPoint}});
    SetLamp(true);
    co_await PointUntil(triggerPoint->Position(), 1, [this] { return WasVisited(); });
}

void CharacterManagerArea::OpenPanel() {
    if (auto* characters = CharacterManager::Instance()) characters->OpenCharacterPanel();
    SetLamp(false);
}

void CharacterManagerArea::LetIn(bool isSomebodyThere) {
    constexpr float kOpen = -130;  // degrees
    KillTweens(*cabinDoorTransform);
    LocalRotateTo(*cabinDoorTransform, FromEuler({0, isSomebodyThere ? kOpen : 0, 0}), 1);
}

void CharacterManagerArea::SetLamp(bool isOn) {
    constexpr double kBlink = 0.5;
    isLampOn = isOn;
    if (!Lamp) return;
    KillTweens(*Lamp);
    Lamp->SetColor(lampMaterial, LampOffColor);
    if (!isOn) return;
    TweenValue(*Lamp, LampOnColor, LampOffColor, kBlink, [this](Color color) {
        Lamp->SetColor(lampMaterial, color);
    }).Loops(kEndless, LoopKind::BackAndForth);
}
