// The player in the veterinary hospital.
#pragma once
#include "mechanics/PlayerBase.h"

class PlayerMovementVet final : public PlayerBase, public Single<PlayerMovementVet> {
public:
    void OnCreated() override;

protected:
    int LastWalkLevel() const override { return 9; }
};
