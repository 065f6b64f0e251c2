/*
 * Lets notes fly from the player to a target while a payment runs. PlayEffect and StopEffect only
 * switch the flag; OnFrame paces the throws, and ThrowNote borrows each note from the pool and
 * returns it on landing. Notes already in the air finish their flight after StopEffect.
 */
#include "mechanics/PaymentVFX.h"

#include "engine/Clock.h"
#include "engine/Random.h"
#include "engine/Tween.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/RunningHospital.h"
#include "services/Pool.h"

namespace {
constexpr double kBetweenNotes = 0.06, kFlightSeconds = 0.35;
}  // namespace

void PaymentVFX::PlayEffect() {
    isPlaying = true;
    // Makes the first note due in the next frame, even if the effect has only just been stopped.
    nextNote = 0;
}
void PaymentVFX::StopEffect() { isPlaying = false; }

void PaymentVFX::OnFrame() {
    double now = Clock::Get().GameSeconds();
    if (!isPlaying || !targetTransform || now < nextNote) return;
    // Counted from now, so a frame of 0.6 s releases one note and not ten.
    nextNote = now + kBetweenNotes;
    ThrowNote(*targetTransform);
}

void PaymentVFX::ThrowNote(const SceneObject& target) {
    SceneObject* note = Pool::Borrow("PayMoney");
    if (!note) return;
    RandomSource& chance = Random::decoration;
    Vector3 spread(chance.Range(-0.3f, 0.3f), 0, chance.Range(-0.3f, 0.3f));
    note->SetPosition(Hospital().Player().Object().Position() + Vector3(0, 0.9f, 0));
    note->SetLocalScale(0.85f);
    TurnBy(*note, {chance.Range(0.0f, 360.0f), chance.Range(0.0f, 360.0f), 180}, kFlightSeconds);
    JumpTo(*note, target.Position() + spread, 1, 1, kFlightSeconds).With(Ease::Linear).Then([note] {
        Pool::GiveBack(note);
    });
}
