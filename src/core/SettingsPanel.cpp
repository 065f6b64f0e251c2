#include "core/SettingsPanel.h"

#include "engine/Clock.h"
#include "engine/sound/SoundMixer.h"
#include "services/InterstitialsAndBannerController.h"

void SettingsPanel::OnShown() {
    InterstitialsAndBannerController::AddBlockage(EInterstitialShowStatus::BlockedByScreen);
    SoundMixer::Get().SetListenerVolume(0);
    Clock::Get().SetScale(0);
}

void SettingsPanel::OnHidden() {
    InterstitialsAndBannerController::RemoveBlockage(EInterstitialShowStatus::BlockedByScreen,
                                                     EInterstitialLocation::PopupClose);
    SoundMixer::Get().SetListenerVolume(1);
    Clock::Get().SetScale(1);
}
