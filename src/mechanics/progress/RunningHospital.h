// Three hospitals have managers of their own, while many features run in all of them. They ask here for *the*
// wallet or *the* camera:
//
//     Hospital().Wallet().UpdateGem(5);
#pragma once
#include <string>
#include <string_view>

#include "engine/Ref.h"
#include "services/CurrentHospital.h"

class CameraDirector;
class HandStackBase;
class HudBase;
class NoteFlights;
class PlayerBase;
class ProgressBase;
class SaveBase;
class WalletBase;

// The managers of the hospital whose scene is loaded. Each enters itself when it is created and is gone with
// its scene. On the map there are none, so features that live on there ask `IsOpen` first.
class RunningHospital {
public:
    bool IsOpen() const;
    int Index() const { return CurrentHospital::index; }  // of the last one while no hospital is open
    // "money" in the veterinary hospital: "2money"
    std::string Key(std::string_view name) const { return CurrentHospital::Key(name); }

    SaveBase& Save() const;
    WalletBase& Wallet() const;
    ProgressBase& Progress() const;
    HudBase& Hud() const;
    CameraDirector& Camera() const;
    PlayerBase& Player() const;
    HandStackBase& Hand() const;
    NoteFlights* Notes() const;  // money on its way to the player; none while a scene is put together

    void SetIndex(int index) { CurrentHospital::index = index; }
    void Enter(SaveBase& one);
    void Enter(WalletBase& one);
    void Enter(ProgressBase& one);
    void Enter(HudBase& one);
    void Enter(CameraDirector& one);
    void Enter(PlayerBase& one);
    void Enter(HandStackBase& one);
    void Enter(NoteFlights& one);

private:
    Ref<SaveBase> save;
    Ref<WalletBase> wallet;
    Ref<ProgressBase> progress;
    Ref<HudBase> hud;
    Ref<CameraDirector> camera;
    Ref<PlayerBase> player;
    Ref<HandStackBase> hand;
    Ref<NoteFlights> notes;
};

RunningHospital& Hospital();
