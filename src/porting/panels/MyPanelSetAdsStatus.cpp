#include "porting/panels/MyPanelSetAdsStatus.h"

#include "engine/Log.h"
#include "porting/AD.h"

namespace Kx {

namespace {
void MoveBanner(bool isHigh) {
    AD::CloseLoadMsg();
    AD::ShowLoadMsg(isHigh);
}
}  // namespace

void MyPanelSetAdsStatus::OnShown() {
    changeToLow = changeToHigh = false;
    Run(ShowBanner());
    if (showPlaque || delayPlaque) Run(ShowPlaque());
    closeHuTuiStatus = AD::isHutuiOpened && CloseHuTui;
    if (closeHuTuiStatus) AD::CloseHutui();
}

void MyPanelSetAdsStatus::OnHidden() {
    CloseAdsStatus();
    if (!closeHuTuiStatus) return;
    Log::Info("============================>ShowHutui={}", Object().Name());
    AD::ShowHutui();
}

Routine MyPanelSetAdsStatus::ShowPlaque() {
    if (delayPlaque)
        co_await RealSeconds(1);
    else
        co_await NextFrame();
    if (!plaqueNameStr.empty()) AD::OpenPlaque(plaqueNameStr);
}

Routine MyPanelSetAdsStatus::ShowBanner() {
    co_await RealSeconds(0.05);
    if (!showLoadMsg) co_return;
    myShowLoadMsg = AD::isLoadMsgOpened;
    bool isHigh = !showLoadMsgLow;
    if (!myShowLoadMsg) {
        AD::ShowLoadMsg(isHigh);
    } else if (AD::isShowingH != isHigh) {
        (isHigh ? changeToHigh : changeToLow) = true;
        MoveBanner(isHigh);
    }
}

void MyPanelSetAdsStatus::CloseAdsStatus() {
    if (!showLoadMsg) return;
    if (!myShowLoadMsg) return AD::CloseLoadMsg();
    if (changeToLow || changeToHigh) MoveBanner(changeToLow);
}

}  // namespace Kx
