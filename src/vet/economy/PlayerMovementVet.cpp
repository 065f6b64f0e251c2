#include "vet/economy/PlayerMovementVet.h"

void PlayerMovementVet::OnCreated() {
    BecomeInstance();
    PlayerBase::OnCreated();
}
