#include "core/StateManager.h"

#include "engine/Store.h"

void StateManager::OnCreated() {
    BecomeInstance();
    Hospital().SetIndex(StateID);
    Store().SetInt("stateID", StateID);
}
