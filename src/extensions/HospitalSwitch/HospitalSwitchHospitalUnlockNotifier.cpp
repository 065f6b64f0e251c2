/*
 * Notify ends the advert blockage that LoadScene set on the way to the map, then makes this
 * hospital the active one and unlocks it if it is new.
 */
#include "extensions/HospitalSwitch/HospitalSwitchHospitalUnlockNotifier.h"

#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "services/InterstitialsAndBannerController.h"

namespace Quillon::Extensions::HospitalSwitch {

void HospitalSwitchHospitalUnlockNotifier::Notify() const {
    InterstitialsAndBannerController::RemoveBlockage(EInterstitialShowStatus::BlockedByScreen,
                                                     EInterstitialLocation::NoInterstitialCall);
    HospitalSwitchController::UnlockAndActivate(index);
}

}  // namespace Quillon::Extensions::HospitalSwitch
