#include "core/PrivacyPolicySettings.h"

#include "sdk/CoreManager.h"

void PrivacyPolicySettings::PrivacyPolicyButtonClick() const { Qz::CoreManager::OpenUrl(privacyURL); }
void PrivacyPolicySettings::TermsOfUseButtonClick() const { Qz::CoreManager::OpenUrl(termsURL); }

void PrivacyPolicySettings::OnShown() {
    if (privacySettingsButton) privacySettingsButton->SetActive(ShouldShowPrivacySettings());
    if (privacyPolicyButton) privacyPolicyButton->Show();
    if (termofuseButton) termofuseButton->Show();
}
