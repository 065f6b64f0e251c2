// Rides of the hospitals for people: the first one is free, later ones cost a video, or gems once those are
// known.
#pragma once
#include "mechanics/player/BoosterManagerBase.h"

class BoosterManager final : public BoosterManagerBase {
public:
    double GetCooldown() const override;
    bool IsFree() const override { return IsFirstRide() || BoosterManagerBase::IsFree(); }

protected:
    const char* PoolKey() const override { return "Boosters"; }
    OfferSettings Settings() const override;
    OfferView::Ways Ways() const override;
    bool IsFirstRide() const override;
    void AnnounceOffer() const override;
    void Bought(PaidWith how) const override;
};
