#include "extensions/CurrencyConverter/CurrencyConverterPanel.h"

#include "engine/interface/Button.h"
#include "engine/interface/Pop.h"
#include "extensions/CurrencyConverter/CurrencyConverterController.h"
#include "mechanics/screen/ScreenHold.h"
#include "services/InterstitialsAndBannerController.h"
#include "services/MervikVibration.h"

namespace Quillon::Extensions::CurrencyConverter {

void CurrencyConverterPanel::OnCreated() {
    BecomeInstance();
    CurrencyConverterController::OnNeedPanel.Add(this, [this] { Activate(); });
    close->SetClick(this, [this] { Deactivate(); });
}

bool CurrencyConverterPanel::IsBlocked() {
    return !IsMet(ScreenNeed::CameraFree) || !IsMet(ScreenNeed::HudShown);
}

void CurrencyConverterPanel::Activate() {
    if (IsBlocked()) return CurrencyConverterController::HandlePanelDisable();
    panel->Show();
    InterstitialsAndBannerController::AddBlockage(EInterstitialShowStatus::BlockedByScreen);
    MervikVibration::VibrateLight();
    Run(MakeWay());
}

Routine CurrencyConverterPanel::MakeWay() {
    co_await Until([this] { return !panel->IsShown() || IsBlocked(); });
    DeactivateInstant();
}

void CurrencyConverterPanel::Deactivate() { card->Close(*panel); }

void CurrencyConverterPanel::DeactivateInstant() {
    if (!CurrencyConverterController::IsPanelOpen()) return;
    Instance()->panel->Hide();
    CurrencyConverterController::HandlePanelDisable();
    InterstitialsAndBannerController::RemoveBlockage(EInterstitialShowStatus::BlockedByScreen,
                                                     EInterstitialLocation::PopupClose);
}

}  // namespace Quillon::Extensions::CurrencyConverter
