#include "stations/machines/XRayMachine.h"

#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "floor/Patient.h"

Routine XRayMachine::Examine(Ref<PatientBase>) {
    DrawCurtain(100, 0, 0.5);
    co_await XrayAnimation();
}

void XRayMachine::LetGo(PatientBase&) { DrawCurtain(0, 100, 1); }

void XRayMachine::DrawCurtain(float from, float to, double seconds) {
    if (!curtainXrayBlendShape) return;
    ModelView& curtain = *curtainXrayBlendShape;
    TweenValue(curtain, from, to, seconds, [&curtain](float open) { curtain.SetBlendShape(0, open); });
}

Routine XRayMachine::XrayAnimation() {
    co_await Seconds(1);
    for (const auto& light : XrayLights) light->Play();
    for (const auto& part : xrayBlendShapes)
        TweenValue(*part, 0.f, 100, 1, [&view = *part](float glow) { view.SetBlendShape(0, glow); })
            .With(Ease::Linear)
            .Loops(2, LoopKind::BackAndForth);
    co_await Seconds(1);
    for (const auto& film : xrayFilms) {
        co_await Seconds(0.3);
        ScaleTo(*film, 1, 0.3);
    }
    for (const auto& light : XrayLights) light->Stop();
    co_await Seconds(1);
}
