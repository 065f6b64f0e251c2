// Shows or removes its object by a feature flag.
#pragma once
#include "services/remoteconfig/RemoteConfigurationController.h"

namespace Quillon::Extensions::RemoteConfiguration {

// Each value names the state of the flag that triggers it and what then happens to the object: it
// is destroyed for good or just hidden.
enum class ERemoteConfigurationInteractionType {
    DestroyIfFeatureDisabled,
    DestroyIfFeatureEnabled,
    DisableIfFeatureDisabled,
    DisableIfFeatureEnabled
};

class RemoteConfigurationObjectActivator final : public Component {
public:
    // An id that no flag bears counts as disabled.
    std::string _featureId;
    ERemoteConfigurationInteractionType _interactionType =
        ERemoteConfigurationInteractionType::DestroyIfFeatureDisabled;

    // The flag is read once, at the start; later changes to it don't reach the object.
    void OnStarted() override {
        using enum ERemoteConfigurationInteractionType;
        bool isEnabled = RemoteConfigurationController::IsFeatureEnabled(_featureId);
        bool actsOn =
            _interactionType == DestroyIfFeatureEnabled || _interactionType == DisableIfFeatureEnabled;
        // With DestroyIfFeatureEnabled and the flag off, actsOn is true and isEnabled false, so
        // the object stays.
        if (isEnabled != actsOn) return;
        if (_interactionType == DestroyIfFeatureDisabled || _interactionType == DestroyIfFeatureEnabled)
            Object().Destroy();
        else
            Object().Hide();
    }
};

}  // namespace Quillon::Extensions::RemoteConfiguration
