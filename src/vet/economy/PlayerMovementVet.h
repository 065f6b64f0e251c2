// The player in the veterinary hospital.
#pragma once
#include "mechanics/player/PlayerBase.h"

class PlayerMovementVet final : public PlayerBase, public Single<PlayerMovementVet> {
public:
    void BoosterSpeed() override;  // wings are as fast as a ride

    void OnCreated() override;

protected:
    int LastWalkLevel() const override { return 9; }
};
