#include "stations/machines/BloodDrawer.h"

#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "floor/Patient.h"
#include "services/Pool.h"

Routine BloodDrawer::Examine(Ref<PatientBase>) {
    constexpr double kDraw = 4;
    ModelView& blood = *bloodSkin;
    blood.Object().Parent()->Show();
    tubeRenderer->SetColor("tube", fillTubeColor);
    TweenValue(blood, 100.f, 0, kDraw, [&blood](float missing) { blood.SetBlendShape(0, missing); })
        .With(Ease::Linear)
        .Then([this] { PutAway(); });
    co_await Seconds(kDraw);
}

// The patient gets up meanwhile.
void BloodDrawer::PutAway() {
    SceneObject& bag = *bloodSkin->Object().Parent();
    LocalRotateTo(*storageDoor, FromEuler({0, 60, 0}), 0.1);
    bag.Hide();
    Ref<SceneObject> flying = Pool::Instance() ? Pool::Instance()->Get("FakeBlood") : nullptr;
    if (!flying) return;
    flying->SetPosition(bag.Position());
    JumpTo(*flying, bloodStorage->Position(), 0.5f, 1, 0.25)
        .With(Ease::Linear)
        .Then([self = Ref(this), flying] {
            Pool::Instance()->SendBack(flying.Get());
            if (!self) return;
            LocalRotateTo(*self->storageDoor, FromEuler({0, 0, 0}), 0.25);
            self->tubeRenderer->SetColor("tube", self->emptyTubeColor);
        });
}
