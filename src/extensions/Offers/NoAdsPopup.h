// The offer to play without adverts.
#pragma once
#include "engine/Event.h"
#include "engine/SceneObject.h"

namespace Quillon::Extensions::InterstitialsAndBanners {

// It is made after the first advert that interrupts a player who knows the shop, and has its turn among the
// offers that last for a while. From then on a button in the HUD opens it too.
class NoAdsPopup final : public Component {
public:
    static inline Event<bool> OnStatusChange;  // true: the offer was made; false: the pop-up was closed

    Ref<SceneObject> _popupPanel;

    static bool NoAdsPopupShown();
    void ShowPanel();
    void CallIAP() const;

    void OnCreated() override;

private:
    Routine MakeOffer();
    Routine WaitForEnd();
};

}  // namespace Quillon::Extensions::InterstitialsAndBanners
