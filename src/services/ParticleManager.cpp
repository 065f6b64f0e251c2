#include "services/ParticleManager.h"

#include "services/Pool.h"

void ParticleManager::Get(std::string_view name, Vector3 spawnTransform, float destroyTime) {
    SceneObject* effect = Pool::Instance() ? Pool::Instance()->Get(name) : nullptr;
    if (!effect) return;
    if (!SamePlace(spawnTransform, Vector3(0))) effect->SetPosition(spawnTransform);
    Play(*effect, destroyTime);
}

void ParticleManager::GetChildParticle(std::string_view name, SceneObject& spawnTransform,
                                       float destroyTime) {
    SceneObject* effect = Pool::Instance() ? Pool::Instance()->Get(name) : nullptr;
    if (!effect) return;
    effect->SetParent(&spawnTransform);
    if (name == "TaskCompletePs") effect->SetLocalScale(1);  // as large as what was completed
    effect->SetLocalPosition({0, 0, 0});
    effect->SetLocalRotation({1, 0, 0, 0});
    Play(*effect, destroyTime);
}

Particles* ParticleManager::GetParticle(std::string_view name) {
    SceneObject* effect = Pool::Instance() ? Pool::Instance()->Get(name) : nullptr;
    return effect ? effect->GetBelow<Particles>(true) : nullptr;
}

void ParticleManager::Play(SceneObject& effect, float destroyTime) {
    if (Particles* particles = effect.GetBelow<Particles>(true)) particles->Play();
    Run(GiveBack(effect, destroyTime));
}

Routine ParticleManager::GiveBack(Ref<SceneObject> effect, float seconds) {
    co_await Seconds(seconds);
    if (effect && Pool::Instance()) Pool::Instance()->SendBack(effect.Get());
}
