#include "extensions/HospitalSwitch/HospitalSwitchLoadingScreen.h"

#include <algorithm>

#include "engine/Clock.h"
#include "engine/World.h"
#include "engine/interface/Image.h"
#include "porting/AD.h"

namespace Quillon::Extensions::HospitalSwitch {

namespace {
constexpr double kButtonSeconds = 0.25, kWaitSeconds = 1;
constexpr float kShareOfWay = 0.4f;  // of the bar; the rest fills in the next scene
}  // namespace

void HospitalSwitchLoadingScreen::OnCreated() {
    World::Get().sceneOpened.Add(this, [this](const Scene&) { DisableLoading(); });
    DisableLoading();
}

void HospitalSwitchLoadingScreen::Load(std::string_view sceneName) {
    targetSceneName = sceneName;
    loadingStartTime = Clock::Get().GameSeconds();
}

void HospitalSwitchLoadingScreen::DisableLoading() {
    sceneLoadOperation = nullptr;
    loadingStartTime = -1;
    if (loadingScreen) loadingScreen->Hide();
    if (loadingProgressImage) loadingProgressImage->fillAmount = 0;
}

void HospitalSwitchLoadingScreen::OnFrame() {
    if (loadingStartTime < 0) return;
    double waited = Clock::Get().GameSeconds() - loadingStartTime;
    if (loadingScreen && waited > kButtonSeconds) loadingScreen->Show();
    // A video that is still on its way pays in this scene.
    if (!sceneLoadOperation && waited > kWaitSeconds && !Kx::AD::IsVideoComing())
        sceneLoadOperation = World::Get().Load(targetSceneName);
    if (loadingProgressImage)
        loadingProgressImage->fillAmount = kShareOfWay * float(std::min(waited / kWaitSeconds, 1.0));
}

}  // namespace Quillon::Extensions::HospitalSwitch
