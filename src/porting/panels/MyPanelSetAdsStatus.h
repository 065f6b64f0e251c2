// Which adverts go with a panel. What it covers or moves is put back when it closes.
#pragma once
#include <string>

#include "engine/SceneObject.h"

namespace Kx {

class MyPanelSetAdsStatus final : public Component {
public:
    bool showLoadMsg = false, showLoadMsgLow = false;  // a banner, in the low place instead of the high one
    bool showPlaque = false, delayPlaque = false;      // an interstitial, at once or a second later
    std::string plaqueNameStr;
    bool CloseHuTui = true;  // the advert for other games makes way

    void OnShown() override;
    void OnHidden() override;

private:
    Routine ShowBanner();
    Routine ShowPlaque();
    void CloseAdsStatus();

    bool myShowLoadMsg = false;  // a banner was open before
    bool changeToLow = false, changeToHigh = false, closeHuTuiStatus = false;
};

}  // namespace Kx
