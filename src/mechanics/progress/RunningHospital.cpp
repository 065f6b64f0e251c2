#include "mechanics/progress/RunningHospital.h"

#include "engine/Event.h"
#include "mechanics/money/NoteFlights.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/progress/SaveBase.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/HudBase.h"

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
