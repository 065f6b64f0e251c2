#include "mechanics/RunningHospital.h"

#include "engine/Event.h"
#include "mechanics/CameraDirector.h"
#include "mechanics/HandStackBase.h"
#include "mechanics/HudBase.h"
#include "mechanics/NoteFlights.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/ProgressBase.h"
#include "mechanics/SaveBase.h"
#include "mechanics/WalletBase.h"

[[maybe_unused]] static const bool isIndexReset =
    Statics::OnReset([] { CurrentHospital::index = kMedicalHospital; });

RunningHospital& Hospital() {
    static RunningHospital hospital;
    return hospital;
}

bool RunningHospital::IsOpen() const { return bool(save); }

SaveBase& RunningHospital::Save() const { return *save; }
WalletBase& RunningHospital::Wallet() const { return *wallet; }
ProgressBase& RunningHospital::Progress() const { return *progress; }
HudBase& RunningHospital::Hud() const { return *hud; }
CameraDirector& RunningHospital::Camera() const { return *camera; }
PlayerBase& RunningHospital::Player() const { return *player; }
HandStackBase& RunningHospital::Hand() const { return *hand; }
NoteFlights* RunningHospital::Notes() const { return notes.Get(); }

void RunningHospital::Enter(SaveBase& one) { save = one; }
void RunningHospital::Enter(WalletBase& one) { wallet = one; }
void RunningHospital::Enter(ProgressBase& one) { progress = one; }
void RunningHospital::Enter(HudBase& one) { hud = one; }
void RunningHospital::Enter(CameraDirector& one) { camera = one; }
void RunningHospital::Enter(PlayerBase& one) { player = one; }
void RunningHospital::Enter(HandStackBase& one) { hand = one; }
void RunningHospital::Enter(NoteFlights& one) { notes = one; }
