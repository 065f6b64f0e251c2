// No advert while its object is shown.
#pragma once
#include "engine/Component.h"
#include "services/InterstitialsAndBannerController.h"

namespace Quillon::Extensions::InterstitialsAndBanners {

class InterstitialOnEnableBlocker final : public Component {
public:
    EInterstitialShowStatus blockageType = EInterstitialShowStatus::BlockedByScreen;
    EInterstitialLocation locationOnBlockageRemove = EInterstitialLocation::PopupClose;

    void OnShown() override { InterstitialsAndBannerController::AddBlockage(blockageType); }
    void OnHidden() override {
        InterstitialsAndBannerController::RemoveBlockage(blockageType, locationOnBlockageRemove);
    }
};

}  // namespace Quillon::Extensions::InterstitialsAndBanners
