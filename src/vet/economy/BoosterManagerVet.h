// Rides of the veterinary hospital, for a video or three gems.
#pragma once
#include "mechanics/player/BoosterManagerBase.h"

class BoosterManagerVet final : public BoosterManagerBase {
public:
    double GetCooldown() const override { return 30; }

protected:
    const char* PoolKey() const override { return "BoostersVet"; }
    OfferSettings Settings() const override;
    OfferView::Ways Ways() const override { return OfferView::Ways::GemsAndVideo; }
    void AnnounceOffer() const override;
};
