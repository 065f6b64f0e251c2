/*
 * Lets two named clip operations switch the PlayerIK on the same object on and off; without a
 * PlayerIK they do nothing.
 */
#include "staff/ClinicDoc.h"

#include "engine/Animator.h"
#include "people/PlayerIK.h"

static const ClipOperation reachOut("IKopen", &ClinicDoc::IKopen), letGo("IKclose", &ClinicDoc::IKclose);

void ClinicDoc::OnStarted() { _playerIK = Object().Get<PlayerIK>(); }

void ClinicDoc::IKopen() {
    if (!_playerIK) return;
    _playerIK->SetOn(true);
    _playerIK->IKEnabled();
}

void ClinicDoc::IKclose() {
    if (!_playerIK) return;
    _playerIK->SetOn(false);
    _playerIK->IKDisabled();
}
