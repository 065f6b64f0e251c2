#include "guidance/LevelPanelIsland.h"

#include <algorithm>

#include "engine/Clock.h"
#include "engine/Parts.h"
#include "engine/Tween.h"
#include "engine/drawing/Particles.h"
#include "engine/drawing/VirtualCamera.h"
#include "engine/interface/Button.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "guidance/LevelMapCamSwitch.h"
#include "services/CurrentHospital.h"
#include "services/SoundManager.h"

namespace {
constexpr double kPop = 0.5;  // seconds, for all that comes and goes here

Tween PopTo(const Ref<SceneObject>& object, float scale) {
    return ScaleTo(*object, scale, kPop).With(Ease::InOutBack);
}
}  // namespace

void LevelPanelIsland::OnStarted() {
    for (const MapIsland& island : islands)
        island.SwitchButton->SetClick(this, [this] { FakeLoading->Show(); });
    if (HospitalSwitchController::IsMapAutoLoaded())
        Run(Visit(HospitalSwitchController::LastActiveHospital()));
}

Routine LevelPanelIsland::Visit(int last) {
    const MapIsland& here = islands[size_t(last)];
    here.Info->Hide();  // the player stands there instead
    co_await Seconds(1);
    PopTo(here.YouAreHere, 1);
    co_await Seconds(2);
    co_await Unlock((last + 1) % int(islands.size()));
}

Routine LevelPanelIsland::Unlock(int next) {
    const MapIsland& island = islands[size_t(next)];
    SetShown(Ambulances[size_t(next)], true);
    camSwitch->isSwitched = false;
    zoomIn = true;
    co_await Seconds(2);
    // A player who comes here again finds everything as it was.
    if (next == kMedicalHospital || !HospitalSwitchController::IsHospitalUnlocked(next)) co_await Build(next);
    SetShown(Ambulances[size_t(next)], false);
    island.SwitchButton->Object().Show();
    ScaleTo(*island.ButtonParent, 1, kPop).With(Ease::OutBack);
}

Routine LevelPanelIsland::Build(int next) {
    const MapIsland& island = islands[size_t(next)];
    for (const Ref<SceneObject>& present : island.LockedBuilds) {
        co_await Seconds(0.1);
        PopTo(present, 0);
    }
    PopTo(island.LockedBuild, 0), PopTo(island.LockedUI, 0);
    ScaleTo(*island.NewBuild, 1, kPop).With(Ease::Linear);
    island.SmokeNewBuildVFX->Play(), island.StarVFX->Play();
    SoundManager::Play(SoundEffects::NewHospital);
    co_await Seconds(1.5);
    for (size_t i = 0; i < island.IslandProps.size(); i++) {
        PopTo(island.IslandProps[i], 1);
        island.PropVfxList[i]->Play();
    }
    PopIn(*island.Info);
}

void LevelPanelIsland::OnFrame() {
    constexpr float kWide = 28, kNear = 22;
    if (!zoomIn) return;
    timer += float(Clock::Get().FrameSeconds());
    cam->orthographicSize = glm::mix(kWide, kNear, std::min(timer / duration, 1.0f));
}
