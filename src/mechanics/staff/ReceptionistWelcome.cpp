#include "mechanics/staff/ReceptionistWelcome.h"

#include "engine/drawing/Particles.h"
#include "mechanics/money/PayStation.h"
#include "services/SoundManager.h"

void ReceptionistWelcome::OnStarted() {
    if (receptionistOwnership) receptionistOwnership->OnBought.Add(this, [this] { Run(Welcome()); });
}

Routine ReceptionistWelcome::Welcome() {
    Tour tour{.gap = kCloseGap};
    for (auto& thing : receptionGameObject) tour.stops.push_back(StopAt(thing));
    Hospital().Camera().ShowNewUnlocks(std::move(tour));
    co_await Seconds(Hospital().Camera().BlendSeconds());
    if (receptionParticle) receptionParticle->Play();
    SoundManager::Play(SoundEffects::RecepsionistPopup);
}
