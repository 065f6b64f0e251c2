#include "vet/economy/PlayerMovementVet.h"

void PlayerMovementVet::OnCreated() {
    BecomeInstance();
    PlayerBase::OnCreated();
}

void PlayerMovementVet::BoosterSpeed() {
    float before = speed;
    PlayerBase::BoosterSpeed();
    if (HasWings()) speed = before;
}
