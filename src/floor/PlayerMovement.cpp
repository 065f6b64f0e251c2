#include "floor/PlayerMovement.h"

void PlayerMovement::OnCreated() {
    BecomeInstance();
    PlayerBase::OnCreated();
}
void PlayerMovement::OnStarted() { SetPlayerSpeed(); }
