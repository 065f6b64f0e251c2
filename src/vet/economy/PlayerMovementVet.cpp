#include "vet/economy/PlayerMovementVet.h"

void PlayerMovementVet::OnCreated() {
    BecomeInstance();
    PlayerBase::OnCreated();
}

void PlayerMovementVet::BoosterSpeed() {
    float before = speed;
    StartRide();
    if (HasWings()) speed = before;
}

void PlayerMovementVet::NormalSpeed() {
    booster = false;
    SetPlayerSpeed();
}
