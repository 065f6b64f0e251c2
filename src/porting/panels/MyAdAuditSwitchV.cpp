#include "porting/panels/MyAdAuditSwitchV.h"

#include "engine/Report.h"
#include "porting/AD.h"
#include "porting/GameTest.h"
#include "porting/MyGameTj.h"

namespace Kx {

namespace {
// The panel first sets up its own buttons.
Routine PanelIsReady() {
    co_await NextFrame();
    co_await NextFrame();
}

Vector3 ScaleOfFirst(const AdAuditSwitch::Objects& objects) {
    return objects.empty() || !objects[0] ? Vector3(1) : objects[0]->LocalScale();
}
}  // namespace

void AdAuditSwitch::AskForVideo() {
    isVideoReaay = AD::IsVideoReady(videoAdName, nullptr, true);
    isShowVideoIcon = GameTest::IsVideoIconShow();
    if (isVideoReaay) MyGameTj::VideoShow(videoAdName);
}

void AdAuditSwitch::SetVisible(const Objects& objects, bool isVisible, Vector3 scale) const {
    for (const Ref<SceneObject>& object : objects) {
        if (!object) continue;
        if (SetForVis)
            object->SetActive(isVisible);
        else
            object->SetLocalScale(isVisible ? scale : Vector3(0));
    }
}

void AdAuditSwitch::Describe(Report& report) const {
    report("placement", videoAdName)("ready", isVideoReaay)("icon", isShowVideoIcon);
}

void MyAdAuditSwitchV::OnShown() {
    if (!std::exchange(initScale, true)) {
        initScale_Btn = ScaleOfFirst(rvBtn);
        initScale_rvImg = ScaleOfFirst(rvIcon);
    }
    Run(SetVideoStatus());
}

Routine MyAdAuditSwitchV::SetVideoStatus() {
    co_await PanelIsReady();
    AskForVideo();
    SetVisible(rvBtn, isVideoReaay, initScale_Btn);
    SetVisible(rvIcon, isVideoReaay && isShowVideoIcon, initScale_rvImg);
}

Routine MyAdAuditSwitchV_ShowText::SetVideoStatus() {
    co_await PanelIsReady();
    isShowVideoIcon = GameTest::IsVideoIconShow();
    if (isVideoReaay) MyGameTj::VideoShow(videoAdName);
    SetVisible(rvIcon, isShowVideoIcon);
    SetVisible(rvText, !isShowVideoIcon);
}

Routine MyAdAuditSwitchV_Story::SetVideoStatus() {
    co_await Seconds(0.05);
    co_await PanelIsReady();
    AskForVideo();
    SetVisible(rvBtn, isVideoReaay);
    SetVisible(rvIcon, isVideoReaay && (isShowVideoIcon || !SetForVis));
}

}  // namespace Kx
