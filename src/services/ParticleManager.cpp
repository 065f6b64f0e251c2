/*
 * Borrows an effect by name, puts it in place, plays it and returns it to the pool after the given
 * seconds. The waiting runs on the instance.
 */
#include "services/ParticleManager.h"

#include "services/Pool.h"

void ParticleManager::Get(std::string_view name, Vector3 spawnTransform, float destroyTime) {
    // The manager is checked before borrowing: without one, nobody would bring the effect back.
    SceneObject* effect = Instance() ? Pool::Borrow(name) : nullptr;
    if (!effect) return;
    if (!SamePlace(spawnTransform, Vector3(0))) effect->SetPosition(spawnTransform);
    Instance()->Play(*effect, destroyTime);
}

void ParticleManager::GetChildParticle(std::string_view name, SceneObject& spawnTransform,
                                       float destroyTime) {
    SceneObject* effect = Instance() ? Pool::Borrow(name) : nullptr;
    if (!effect) return;
    // The parent comes first, because the local values below are measured from it.
    effect->SetParent(&spawnTransform);
    if (name == "TaskCompletePs") effect->SetLocalScale(1);  // as large as what was completed
    effect->SetLocalPosition({0, 0, 0});
    effect->SetLocalRotation({1, 0, 0, 0});
    Instance()->Play(*effect, destroyTime);
}

Particles* ParticleManager::GetParticle(std::string_view name) {
    SceneObject* effect = Pool::Borrow(name);
    return effect ? effect->GetBelow<Particles>(true) : nullptr;
}

void ParticleManager::Play(SceneObject& effect, float destroyTime) {
    if (Particles* particles = effect.GetBelow<Particles>(true)) particles->Play();
    // Also for an effect without particles, which would otherwise stay borrowed.
    Run(GiveBack(effect, destroyTime));
}

Routine ParticleManager::GiveBack(Ref<SceneObject> effect, float seconds) {
    co_await Seconds(seconds);
    // The object is fetched from its Ref only after the wait, and the pool ignores null.
    Pool::GiveBack(effect.Get());
}
