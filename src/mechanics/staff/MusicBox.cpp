#include "mechanics/staff/MusicBox.h"

#include "engine/Animator.h"
#include "engine/Tween.h"
#include "engine/drawing/Particles.h"

namespace {
constexpr double kMove = 0.4;
constexpr Vector3 kPlayingPlace{0.45f, 0.65f, 0.55f}, kPlayingTurn{130, 0, 0}, kStowedTurn{51, -180, -180};
}  // namespace

Routine MusicBox::boomBoxOpen() {
    if (boomBoxActive || !boomBox) co_return;
    boomBoxActive = true;
    KillTweens(*boomBox);
    boomBox->SetLocalScale(0);
    boomBox->Show();
    ScaleTo(*boomBox, 1, kMove).With(Ease::OutBack).Then([this] {
        boomBox->SetParent(owner.Get());
        LocalMoveTo(*boomBox, kPlayingPlace, kMove).With(Ease::Linear);
        LocalRotateTo(*boomBox, FromEuler(kPlayingTurn), kMove).With(Ease::Linear);
    });
    co_await Seconds(0.81);
    if (!boomBoxActive) co_return;
    if (boomBoxAnim) boomBoxAnim->Fire("play");
    for (auto& notes : {boomBoxParticle1, boomBoxParticle2})
        if (notes) notes->Play();
    co_await Seconds(0.6);
    if (boomBoxActive) singPowderOpen();
}

void MusicBox::boomBoxClose() {
    if (!boomBoxActive) return;
    StopRoutines();
    boomBoxActive = false;
    if (boomBoxAnim) boomBoxAnim->Fire("stop");
    for (auto& notes : {boomBoxParticle1, boomBoxParticle2})
        if (notes) notes->Stop();
    singPowderClose();
    KillTweens(*boomBox);
    RotateTo(*boomBox, FromEuler(kStowedTurn), kMove).With(Ease::Linear);
    ScaleTo(*boomBox, 0, kMove).With(Ease::InBack).Then([this] {
        boomBox->Hide();
        if (!rHand) return;
        boomBox->SetParent(rHand.Get());
        boomBox->SetLocalPosition({});
        boomBox->SetLocalEuler({});
    });
}

void MusicBox::singPowderOpen() {
    if (!singLHandPowder) return;
    singLHandPowder->SetLocalScale(0);
    singLHandPowder->Show();
    ScaleTo(*singLHandPowder, 1, kMove).With(Ease::OutBack);
}

void MusicBox::singPowderClose() {
    if (singLHandPowder)
        ScaleTo(*singLHandPowder, 0, kMove).With(Ease::InBack).Then([this] { singLHandPowder->Hide(); });
}
