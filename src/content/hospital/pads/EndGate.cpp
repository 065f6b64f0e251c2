#include "content/hospital/pads/EndGate.h"

#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/pads/EndGateView.h"
#include "core/LoadingManager.h"
#include "engine/Physics.h"
#include "engine/World.h"
#include "engine/drawing/ModelView.h"
#include "extensions/HospitalSwitch/HospitalSwitchLoadingScreen.h"
#include "guidance/EndGame.h"
#include "mechanics/progress/ProgressBase.h"

using Quillon::Extensions::HospitalSwitch::HospitalSwitchLoadingScreen;

namespace {
constexpr Vector3 kPlace{-10, 0, -15.4f};  // beside the ways that people take through the hall
constexpr float kReach = 0.8f;             // of the whirl on its floor

// A fountain in its place leaves when the gate comes.
void MakeRoom(SceneObject& hall, LevelUnlocks& lastLevel) {
    constexpr Vector3 kRoom{2, 3, 1.3f};
    for (SceneObject* thing : hall.Children()) {
        auto* view = thing->Get<ModelView>();
        bool isInTheWay =
            view && thing->Get<Collider>() && view->Extent().Overlap({kPlace - kRoom, kPlace + kRoom});
        if (isInTheWay) lastLevel.lockObjects.push_back(thing);
    }
}

// The same picture as on every way over the sea.
void AddVoyage() {
    auto& picture = *World::Get().FindFirst<HospitalSwitchLoadingScreen>(true);
    auto& loader = SceneObject::Make("LoadingManager").Add<LoadingManager>();
    loader.LoadingCanvas = picture.loadingScreen, loader.LoadingProgressImage = picture.loadingProgressImage;
    loader.seenFor = 1;
}
}  // namespace

void AddEndGate(HospitalBuilder& builder, EndGateBase& (*add)(SceneObject& gate)) {
    SceneObject& gate = AddEndGate(builder.StageRoot(0), kPlace);
    gate.Hide();
    Collider::AddSphere(gate, kReach);
    add(gate).animator = gate.Get<Animator>();
    auto& progress = *World::Get().FindFirst<ProgressBase>(true);
    LevelUnlocks& lastLevel = progress.levelUnlocks[size_t(progress.maxLevel)];
    lastLevel.features.push_back(gate);
    MakeRoom(*builder.Building().Child("Hall"), lastLevel);
    AddVoyage();
}

void AddEndGateOfHospital(HospitalBuilder& builder, PadBuilder&) {
    AddEndGate(builder, [](SceneObject& gate) -> EndGateBase& { return gate.Add<EndGame>(); });
}
