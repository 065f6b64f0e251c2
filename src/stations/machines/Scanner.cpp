#include "stations/machines/Scanner.h"

#include "engine/Animator.h"
#include "engine/Clock.h"
#include "engine/Tween.h"
#include "engine/drawing/Particles.h"
#include "floor/Patient.h"

Routine Scanner::Examine(Ref<PatientBase> patient) {
    if (operates) patient->animator->Fire("doctorHealty");
    co_await MREAnimation();
}

Routine Scanner::MREAnimation() {
    LocalMoveTo(*movingBed, Axis::Z, kInside, 1);
    co_await Seconds(1);
    lightParticle->Play();
    spin = 0;
    Countdown(*this, 3).OnUpdate([this] { SpeedUp(); }).Then([this] {
        LocalMoveTo(*movingBed, Axis::Z, kOutside, 1);
        lightParticle->Stop();
    });
    co_await Seconds(4);
}

void Scanner::SpeedUp() {
    constexpr float kGrowth = 300;  // degrees a second, each second
    float seconds = float(Clock::Get().FrameSeconds());
    spin += kGrowth * seconds;
    movingCircle->SetLocalRotation(movingCircle->LocalRotation() * FromEuler({0, 0, spin * seconds}));
}
