#include "economy/FirstReceptionist.h"

#include "economy/Ownership.h"
#include "engine/drawing/Particles.h"
#include "mechanics/CameraDirector.h"
#include "services/SoundManager.h"

void FirstReceptionist::OnStarted() {
    if (receptionistOwnership) receptionistOwnership->OnBoughtOwnership.Add(this, [this] { Run(Welcome()); });
}

Routine FirstReceptionist::Welcome() {
    Tour tour{.gap = kCloseGap};
    for (auto& thing : receptionGameObject) tour.stops.push_back({.unlockObject = thing});
    Hospital().Camera().ShowNewUnlocks(std::move(tour));
    co_await Seconds(Hospital().Camera().BlendSeconds());
    if (receptionParticle) receptionParticle->Play();
    SoundManager::Play(SoundEffects::RecepsionistPopup);
}
