#include "content/LoadingScene.h"

#include "content/FeatureFlags.h"
#include "content/KitFeatures.h"
#include "content/interface/DailyLoginView.h"
#include "content/interface/LoadingView.h"
#include "core/LoadingManager.h"
#include "engine/Store.h"
#include "engine/drawing/CameraBrain.h"
#include "services/ActivationTimer.h"

void BuildLoadingScene() {
    SceneObject::Make("Camera").Add<CameraBrain>();
    LoadingView view = LoadingView::Make(0, Store().GetInt("stateID"));

    auto& loader = SceneObject::Make("LoadingManager").Add<LoadingManager>();
    loader.LoadingCanvas = view.object;
    loader.LoadingProgressImage = view.bar;
    AddFeatureFlags();
    AddKitFeatures();

    auto& timer = SceneObject::Make("ActivationTimer").Add<ActivationTimer>();
    timer.DailyLogin = MakeDailyLogin(timer.Object());
}
