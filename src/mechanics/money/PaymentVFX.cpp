#include "mechanics/money/PaymentVFX.h"

#include <cmath>

#include "engine/Clock.h"
#include "engine/Random.h"
#include "engine/Tween.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/Pool.h"

namespace {
constexpr double kBetweenNotes = 0.06, kFlightSeconds = 0.35;
}  // namespace

void PaymentVFX::PlayEffect() {
    isPlaying = true;
    nextNote = 0;
}
void PaymentVFX::StopEffect() { isPlaying = false; }

void PaymentVFX::OnFrame() {
    double now = Clock::Get().GameSeconds();
    if (!isPlaying || !targetTransform || now < nextNote) return;
    nextNote = now + kBetweenNotes;
    ThrowNote(*targetTransform);
}

void PaymentVFX::ThrowNote(const SceneObject& target) {
    SceneObject* note = Pool::Borrow("PayMoney");
    if (!note) return;
    RandomSource& chance = Random::decoration;
    // Around the player, who would hide what falls in the middle.
    float way = chance.Range(0.0f, glm::two_pi<float>());
    Vector3 spread = Vector3(std::sin(way), 0, std::cos(way)) * chance.Range(0.5f, 0.7f);
    note->SetPosition(Hospital().Player().Object().Position() + Vector3(0, 0.9f, 0));
    TurnBy(*note, {chance.Range(0.0f, 360.0f), chance.Range(0.0f, 360.0f), 180}, kFlightSeconds);
    JumpTo(*note, target.Position() + spread, 1, 1, kFlightSeconds).With(Ease::Linear).Then([note] {
        Pool::GiveBack(note);
    });
}
