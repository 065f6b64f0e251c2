#include "content/FeatureFlags.h"

#include "engine/DeveloperMode.h"
#include "services/InterstitialsAndBannerController.h"
#include "services/TestGroupControl.h"
#include "services/remoteconfig/RemoteConfigAssetsController.h"
#include "services/remoteconfig/RemoteConfigurationController.h"

using Quillon::Extensions::RemoteConfigAssets::RemoteConfigAssetsController;
using Quillon::Extensions::RemoteConfiguration::RemoteConfigurationController;

void AddFeatureFlags() {
    if (RemoteConfigurationController::Instance()) return;
    auto& controller = SceneObject::Make("Feature flags").Add<RemoteConfigurationController>();
    controller._debugMode = DeveloperMode::isOn;
    controller._configurableFeatures = {{"moveSpeed25"}, {"moveSpeed50"}, {"ui_change"}};
    SceneObject::Make("Test group").Add<TestGroupControl>();

    // Developers see in the console which fields a service could set.
    auto& assets = SceneObject::Make("Remote assets").Add<RemoteConfigAssetsController>()._config;
    assets.runOnStart = assets.printDebugs = DeveloperMode::isOn;
    assets.remotelyControlledConfigAssets.emplace_back("InterstitialsAndBannerConfig",
                                                       InterstitialsAndBannerController::Settings());
}
