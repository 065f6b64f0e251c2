// The player in the medical and the beauty hospital.
#pragma once
#include "mechanics/PlayerBase.h"

class PlayerMovement : public PlayerBase, public Single<PlayerMovement> {
public:
    void SetPlayerSpeed() { ReadWalkingSpeed(); }

    void OnCreated() override;
    void OnStarted() override;

protected:
    int LastWalkLevel() const override { return 7; }
};
