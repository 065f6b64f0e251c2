#include "economy/MagnetMoneyAnim.h"

#include "engine/Random.h"
#include "engine/Tween.h"
#include "mechanics/money/IconFlights.h"
#include "services/Pool.h"

const MagnetMoneyAnim::Source MagnetMoneyAnim::kSources[3] = {
    {0.2, {-80, 0}, {80, 0}}, {0.4, {120, 0}, {120, -160}}, {0.4, {-120, 0}, {-120, -160}}};

void MagnetMoneyAnim::OnShown() {
    for (const Source& source : kSources) Run(Stream(source));
}

Routine MagnetMoneyAnim::Stream(const Source& source) {
    for (;;) {
        co_await Seconds(source.wait / animationSpeed);
        Throw(glm::mix(source.from, source.to, Random::decoration.Range(0.0f, 1.0f)));
    }
}

void MagnetMoneyAnim::Throw(Vector2 from) {
    constexpr float kSmallest = 1.5f, kLargest = 2.05f, kAtTarget = 0.4f;
    auto* flights = IconFlights::Instance();
    Ref<Pool> pool = flights ? flights->pool : nullptr;
    Ref<SceneObject> note = pool && moneyTarget && spawnPoint ? pool->Get("MoneyMagnetUI") : nullptr;
    if (!note) return;
    note->SetParent(moneyTarget.Get(), false);
    note->SetPosition(spawnPoint->Position());
    note->SetLocalPosition(note->LocalPosition() + Vector3(from, 0));
    note->SetLocalRotation({1, 0, 0, 0});
    float size = Random::decoration.Range(kSmallest, kLargest);
    note->SetLocalScale(size);

    double seconds = 0.6 / animationSpeed;
    float turn = Random::decoration.Range(-180.0f, -50.0f) * float(seconds);
    LocalTurnBy(*note, {0, 0, turn}, seconds).With(Ease::Linear);
    ScaleTo(*note, size * kAtTarget, seconds).With(Ease::InBack);
    LocalMoveTo(*note, {0, 0, 0}, seconds).With(Ease::OutQuad).Then([pool, note] {
        if (pool) pool->SendBack(note.Get());
    });
}
