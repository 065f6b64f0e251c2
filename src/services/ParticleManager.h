// Plays an effect of the pool at a place and gives it back when its time is over. Callers needn't care
// whether there is a manager: without one nothing is played.
#pragma once
#include <string_view>

#include "engine/SceneObject.h"
#include "engine/drawing/Particles.h"

class ParticleManager final : public Component, public Single<ParticleManager> {
public:
    // At a place in the world. Zero means: wherever the effect lies.
    static void Get(std::string_view name, Vector3 spawnTransform, float destroyTime);
    // On an object, which carries it along.
    static void GetChildParticle(std::string_view name, SceneObject& spawnTransform, float destroyTime);
    // Neither played nor given back: both are up to the caller.
    static Particles* GetParticle(std::string_view name);

    void OnStarted() override { BecomeInstance(); }

private:
    void Play(SceneObject& effect, float destroyTime);
    Routine GiveBack(Ref<SceneObject> effect, float seconds);
};
