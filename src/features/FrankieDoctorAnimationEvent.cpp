#include "features/FrankieDoctorAnimationEvent.h"

#include <cmath>

#include "engine/Clock.h"
#include "engine/drawing/ParticleStyle.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"

void FrankieDoctorAnimationEvent::FrankTrailClose() {
    isOpen = false;
    frankTrail = {};
}

void FrankieDoctorAnimationEvent::OnHidden() {
    Drawable::OnHidden();
    FrankTrailClose();
}

void FrankieDoctorAnimationEvent::OnFrame() {
    constexpr double kApart = 0.04;  // seconds
    const PlayerBase& player = Hospital().Player();
    if (player.booster) return FrankTrailClose();
    player.isMoving ? FrankTrailOpen() : FrankTrailLost();
    double now = Clock::Get().GameSeconds();
    if (!isOpen || now - lastLeftAt < kApart) return;
    lastLeftAt = now;
    frankTrail[next] = {Object().Position(), now};
    next = (next + 1) % frankTrail.size();
}

void FrankieDoctorAnimationEvent::Draw(SceneRenderer& renderer) {
    constexpr float kFades = 1, kSize = 0.24f, kRises = 0.35f;  // seconds, metres, metres a second
    constexpr Color kColors[] = {Color::Hex(0xFFE27A), Color::Hex(0xC9A8FF), Color::Hex(0x8FE3FF)};
    if (star.parts.empty()) star = ParticleStyle::Find("glitter")->piece();
    double now = Clock::Get().GameSeconds();
    auto spread = [](size_t i, float step) { return std::fmod(float(i) * step, 1.0f); };
    for (size_t i = 0; i < frankTrail.size(); i++) {
        float age = float(now - frankTrail[i].leftAt);
        if (frankTrail[i].leftAt == 0 || age >= kFades) continue;
        Vector3 aside(0.4f * spread(i, 0.618f) - 0.2f, 0.25f + 0.85f * spread(i, 0.377f), 0);
        Matrix4 at = glm::translate(Matrix4(1), frankTrail[i].place + aside + kUp * (kRises * age));
        renderer.Add(star, glm::scale(at, Vector3(kSize * (1 - age / kFades))),
                     kColors[i % std::size(kColors)]);
    }
}
