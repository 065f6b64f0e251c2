#include "content/LoadingScene.h"

#include "content/interface/LoadingView.h"
#include "core/ActivationTimer.h"
#include "core/LoadingManager.h"
#include "core/remoteconfig/RemoteConfigurationController.h"
#include "engine/drawing/CameraBrain.h"

using Quillon::Extensions::RemoteConfiguration::RemoteConfigurationController;

void BuildLoadingScene() {
    SceneObject::Make("Camera").Add<CameraBrain>();
    LoadingView view = LoadingView::Make(0);

    auto& loader = SceneObject::Make("LoadingManager").Add<LoadingManager>();
    loader.LoadingCanvas = view.object;
    loader.LoadingProgressImage = view.bar;

    auto& flags = SceneObject::Make("RemoteConfiguration").Add<RemoteConfigurationController>();
    flags._configurableFeatures = {{"moveSpeed25"}, {"moveSpeed50"}, {"ui_change"}};

    SceneObject::Make("ActivationTimer").Add<ActivationTimer>();
}
