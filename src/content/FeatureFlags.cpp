#include "content/FeatureFlags.h"

#include "core/DeveloperMode.h"
#include "core/TestGroupControl.h"
#include "core/remoteconfig/RemoteConfigurationController.h"

void AddFeatureFlags() {
    using Quillon::Extensions::RemoteConfiguration::RemoteConfigurationController;
    if (RemoteConfigurationController::Instance()) return;
    auto& controller = SceneObject::Make("Feature flags").Add<RemoteConfigurationController>();
    SceneObject::Make("Test group").Add<TestGroupControl>();
    controller._debugMode = DeveloperMode::isOn;
    controller._configurableFeatures = {{"moveSpeed25"}, {"moveSpeed50"}, {"ui_change"}};
}
