// Three hospitals have managers of their own, while many features run in all of them. They ask here for *the*
// wallet or *the* camera:
//
//     Hospital().Wallet().UpdateGem(5);
#pragma once
#include <string>
#include <string_view>

#include "engine/Ref.h"

class CameraDirector;
class HandStackBase;
class HudBase;
class PlayerBase;
class ProgressBase;
class SaveBase;
class WalletBase;

// The hospitals by their index.
inline constexpr int kMedicalHospital = 0, kBeautyHospital = 1, kVeterinaryHospital = 2;

// The managers of the hospital whose scene is loaded. Each enters itself when it is created and is gone with
// its scene. On the map there are none, so features that live on there ask `IsOpen` first.
class RunningHospital {
public:
    bool IsOpen() const;
    int Index() const;                             // of the last one while no hospital is open
    std::string Key(std::string_view name) const;  // "money" in the veterinary hospital: "2money"

    SaveBase& Save() const;
    WalletBase& Wallet() const;
    ProgressBase& Progress() const;
    HudBase& Hud() const;
    CameraDirector& Camera() const;
    PlayerBase& Player() const;
    HandStackBase& Hand() const;

    void SetIndex(int index) { this->index = index; }
    void Enter(SaveBase& one);
    void Enter(WalletBase& one);
    void Enter(ProgressBase& one);
    void Enter(HudBase& one);
    void Enter(CameraDirector& one);
    void Enter(PlayerBase& one);
    void Enter(HandStackBase& one);

private:
    int index = 0;
    Ref<SaveBase> save;
    Ref<WalletBase> wallet;
    Ref<ProgressBase> progress;
    Ref<HudBase> hud;
    Ref<CameraDirector> camera;
    Ref<PlayerBase> player;
    Ref<HandStackBase> hand;
};

RunningHospital& Hospital();
