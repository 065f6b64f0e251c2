#include "mechanics/progress/RunningHospital.h"

#include <cstdlib>

#include "engine/Event.h"
#include "engine/Log.h"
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

// On the map, or before the scene is put together, there is none: the log then tells which was asked for.
template <class T>
static T& Required(const Ref<T>& manager, const char* name) {
    if (T* there = manager.Get()) return *there;
    Log::Error("There is no {} now: is a hospital open?", name);
    std::abort();
}

bool RunningHospital::IsOpen() const { return bool(save); }

SaveBase& RunningHospital::Save() const { return Required(save, "save"); }
WalletBase& RunningHospital::Wallet() const { return Required(wallet, "wallet"); }
ProgressBase& RunningHospital::Progress() const { return Required(progress, "progress"); }
HudBase& RunningHospital::Hud() const { return Required(hud, "HUD"); }
CameraDirector& RunningHospital::Camera() const { return Required(camera, "camera director"); }
PlayerBase& RunningHospital::Player() const { return Required(player, "player"); }
HandStackBase& RunningHospital::Hand() const { return Required(hand, "hand"); }
NoteFlights* RunningHospital::Notes() const { return notes.Get(); }

void RunningHospital::Enter(SaveBase& one) { save = one; }
void RunningHospital::Enter(WalletBase& one) { wallet = one; }
void RunningHospital::Enter(ProgressBase& one) { progress = one; }
void RunningHospital::Enter(HudBase& one) { hud = one; }
void RunningHospital::Enter(CameraDirector& one) { camera = one; }
void RunningHospital::Enter(PlayerBase& one) { player = one; }
void RunningHospital::Enter(HandStackBase& one) { hand = one; }
void RunningHospital::Enter(NoteFlights& one) { notes = one; }
