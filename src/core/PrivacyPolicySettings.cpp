#include "core/PrivacyPolicySettings.h"

#include "sdk/CoreManager.h"

namespace {
void OpenPage(const std::string& address) {
    if (address.starts_with("https://") || address.starts_with("http://")) Qz::CoreManager::OpenUrl(address);
}
}  // namespace

void PrivacyPolicySettings::PrivacyPolicyButtonClick() const { OpenPage(privacyURL); }
void PrivacyPolicySettings::TermsOfUseButtonClick() const { OpenPage(termsURL); }

void PrivacyPolicySettings::OnShown() {
    if (privacySettingsButton) privacySettingsButton->SetActive(ShouldShowPrivacySettings());
    if (privacyPolicyButton) privacyPolicyButton->Show();
    if (termofuseButton) termofuseButton->Show();
}
