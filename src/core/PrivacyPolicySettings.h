// The pages that tell what happens with the player's data.
#pragma once
#include <string>

#include "engine/Component.h"
#include "engine/SceneObject.h"

class PrivacyPolicySettings : public Component {
public:
    Ref<SceneObject> privacySettingsButton, privacyPolicyButton, termofuseButton;
    std::string privacyURL, termsURL;  // only web pages are opened

    bool ShouldShowPrivacySettings() const { return false; }  // there is nothing to choose
    void PrivacySettingsButtonClick() {}
    void PrivacyPolicyButtonClick() const;
    void TermsOfUseButtonClick() const;

    void OnShown() override;
};
