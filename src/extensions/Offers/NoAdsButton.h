// The HUD's way to the offer to play without adverts.
#pragma once
#include "extensions/Offers/NoAdsPopup.h"
#include "extensions/Shop/InAppPurchasesNoAdsProcessor.h"

namespace Quillon::Extensions::InterstitialsAndBanners {

// On an object that is always there: the button comes when the offer was made, and goes with the adverts.
class NoAdsButton final : public Component {
public:
    Ref<SceneObject> _button;

    void OnCreated() override {
        NoAdsPopup::OnStatusChange.Add(this, [this](bool) { ShowButton(); });
        Object().Need<InAppPurchasesNoAdsProcessor>().OnNoAdsBought.Add(this, [this] { ShowButton(); });
        ShowButton();
    }

private:
    void ShowButton() {
        _button->SetActive(NoAdsPopup::NoAdsPopupShown() && !InAppPurchaseController::IsRemoveAdsPurchased());
    }
};

}  // namespace Quillon::Extensions::InterstitialsAndBanners
