// The player's reach for money.
#pragma once
#include "engine/SceneObject.h"

class Collider;
class Particles;

// Every note that comes inside its radius flies to the player.
class MoneyCollector : public Component, public Single<MoneyCollector> {
public:
    Ref<Collider> collider;
    Ref<Particles> moneyCollectPs, moneyPickUpParticles;
    float maxPickTimeInterval = 0.2f;  // seconds between two bursts
    double lastPickTime = -1;

    void SetRadius();
    static float GetAbilityRadius();
    void PlayMoneyVfx();

    void OnCreated() override;
    void OnStarted() override;
    void OnZoneEnter(Collider& other) override;
};
