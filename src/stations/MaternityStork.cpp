#include "stations/MaternityStork.h"

#include "engine/Animator.h"
#include "engine/Report.h"
#include "engine/drawing/Particles.h"
#include "floor/Patient.h"
#include "rooms/SurgeryPoint.h"

namespace {
constexpr Vector3 kFromHigh{-5, 4, 1}, kOverTheBed{-0.75f, 1.5f, 0}, kAway{15, 8, 1};
constexpr double kApproach = 1.35, kGrow = 0.3, kLayDown = 0.15;
constexpr float kGetsReady = 0.7f;  // share of the approach after which the stork lets its legs down
}  // namespace

void MaternityStork::OnShown() {
    currentPatient = surgeryPoint ? surgeryPoint->currentPatient : nullptr;
    Baby = currentPatient ? currentPatient->baby : nullptr;
    if (!Baby) return Object().Hide();

    Vector3 home = Stork->Position();
    Stork->SetPosition(home + kFromHigh);
    Stork->SetLocalScale(0);
    ScaleTo(*Stork, 1, kGrow).With(Ease::InQuart);
    TakeBaby();

    moveTweenActive = true;
    babyTrigger = false;
    Tween approach = MoveTo(*Stork, home + kOverTheBed, kApproach).With(Ease::OutQuad);
    approach.OnUpdate([this, approach] {
        if (babyTrigger || approach.ElapsedShare() < kGetsReady) return;
        babyTrigger = true;
        if (StorkAnimator) StorkAnimator->Fire("baby");
    });
    approach.Then([this] { LayDown(); });
    flight = Sequence(*this)
                 .Append(approach)
                 .Append(MoveTo(*Stork, home + kAway, 2).With(Ease::InOutQuad))
                 .Join(LocalTurnBy(*Stork, {-45, 0, 0}, 0.45))
                 .Then([this] { Object().Hide(); });
}

void MaternityStork::TakeBaby() {
    defaultPos = Baby->LocalPosition();
    defaultLocalRot = Baby->LocalRotation();
    Vector3 size = Baby->LocalScale();
    if (SceneObject* newborn = Baby->Child(0)) newborn->Show();
    Baby->SetLocalScale(0);
    Baby->Show();
    ScaleTo(*Baby, size, kGrow).With(Ease::InQuart);
}

// After everything has moved in this frame, or the baby would swing behind.
void MaternityStork::OnAfterFrame() {
    if (!moveTweenActive || !Baby || !babyPosition) return;
    Baby->SetRotation(babyPosition->Rotation());
    // Newborns lie a little beside their own place, as on their mother's bed.
    const SceneObject& newborn = Baby->Child(0) ? *Baby->Child(0) : *Baby;
    Baby->SetPosition(babyPosition->Position() + Baby->Position() - newborn.Position());
}

void MaternityStork::LayDown() {
    moveTweenActive = false;
    if (BlowingWingVFX) BlowingWingVFX->Play();
    if (!Baby || !currentPatient) return;
    LocalRotateTo(*Baby, defaultLocalRot, kLayDown);
    LocalMoveTo(*Baby, defaultPos, kLayDown);
    currentPatient->babyOpen();
}

// The room may close over it. The baby is there all the same, and the next flight begins at home.
void MaternityStork::OnHidden() {
    flight.Kill();
    if (moveTweenActive) LayDown();
    if (!Stork) return;  // the scene is being left
    Stork->SetLocalPosition(Vector3(0));
    Stork->SetLocalScale(0);
    Stork->SetLocalRotation({1, 0, 0, 0});
}

void MaternityStork::Describe(Report& report) const {
    report("moveTweenActive", moveTweenActive)("babyTrigger", babyTrigger);
}
