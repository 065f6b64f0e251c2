#include "stations/machines/PandemicCapsule.h"

#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "floor/Patient.h"

namespace {
constexpr Color kClear{0.6745283f, 0.7992417f, 1, 0.3686275f}, kFogged{0.6745283f, 0.7992417f, 1, 1};
constexpr float kOpen = 0, kShut = -90;

Tween TurnLid(SceneObject& lid, float degrees) {
    return LocalRotateTo(lid, FromEuler({0, 0, degrees}), 0.5).With(Ease::Linear);
}
}  // namespace

Routine PandemicCapsule::Examine(Ref<PatientBase>) {
    TurnLid(*PandemicDoorPanel, kShut).Then([this] {
        tubeO2->Play();
        PandemicVFX->Play();
    });
    co_await Seconds(0.75);
    TintPanes(kFogged, 0.5);
    co_await Seconds(1.25);
    PandemicVFX->Stop();
    tubeO2->Stop();
    TintPanes(kClear, 0.4);
    TurnLid(*PandemicDoorPanel, kOpen);
}

void PandemicCapsule::TintPanes(Color color, double seconds) {
    for (const auto& pane : PandemicDoorPanelMesh)
        TweenValue(*pane, pane->ColorOf("glass"), color, seconds,
                   [&view = *pane](Color now) { view.SetColor("glass", now); });
}
