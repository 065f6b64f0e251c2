#include "stations/machines/SerumStand.h"

#include "engine/Animator.h"
#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "floor/Patient.h"

Routine SerumStand::Examine(Ref<PatientBase>) {
    co_await Seconds(1.5);
    for (const auto& serum : serums) {
        ScaleTo(serum->Object(), 1, 0.2).With(Ease::InOutBack);
        TweenValue(*serum, 0.f, 100, 3, [&view = *serum](float used) {
            view.SetBlendShape(0, used);
        }).With(Ease::Linear);
    }
    if (intensiveCableCO) intensiveCableCO->SetFlag("fill", true);
    co_await Seconds(2);
    if (intensiveCableCO) intensiveCableCO->SetFlag("fill", false);
    co_await Seconds(1);
    for (const auto& serum : serums) {
        ScaleTo(serum->Object(), 0, 0.3);
        KillTweens(*serum);
        serum->SetBlendShape(0, 0);
    }
}

void SerumStand::TidyUp() {
    CabinMachine::TidyUp();
    if (intensiveCableCO) intensiveCableCO->SetFlag("fill", false);
}
