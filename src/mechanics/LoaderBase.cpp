/*
 * Prepares and upgrades those who carry supplies. SetLoaderCapacity turns the level into stack
 * size and speed, both at the start and after an upgrade. OnCreated has to build prefName before a
 * level is read or stored, since LevelKey returns it.
 */
#include "mechanics/LoaderBase.h"

#include "engine/Animator.h"
#include "engine/drawing/Particles.h"
#include "mechanics/StaffBoard.h"
#include "mechanics/Storage.h"
#include "services/EventManager.h"
#include "services/SoundManager.h"

void LoaderBase::OnCreated() {
    NPCBase::OnCreated();
    SceneObject* owner = Object().Ancestor(2);
    ownershipName = owner ? owner->Name() : std::string();
    // An ancestor named "Ward" and stageID 2 give "WardloaderLevel2". Renaming that object in the
    // scene changes the key, and the level stored under the old one is no longer found.
    prefName = ownershipName + "loaderLevel" + std::to_string(stageID);
}

const std::vector<float>* LoaderBase::SpeedLevels() const {
    // Loaders share the speed table of the helpers who aren't doctors.
    auto* board = StaffBoard::Instance();
    return board ? &board->helperSpeedLevels(false) : nullptr;
}

Routine LoaderBase::StartUp() {
    SetLoaderCapacity();
    Dress(Level());
    co_await Seconds(Settings().firstSearch + extraDelay);
}

void LoaderBase::SetLoaderCapacity() {
    auto* board = StaffBoard::Instance();
    // Without a board or its table the stack keeps the capacity it had.
    if (board && !board->loaderCarryLevels.empty())
        loaderStorage->maxCapacity = AtLevel(board->loaderCarryLevels, Level());
    loaderStorage->CheckStorage();
    SetHelperSpeed();
}

void LoaderBase::UpgradeHelper() {
    int level = Level() + 1;
    EventManager::UpgradeEvent("Loader" + std::to_string(index), "Capacity", level, "null");
    // Stored first, because SetLoaderCapacity reads the level again through Level().
    StoreLevel(level);
    SetLoaderCapacity();
    Dress(level);
    ShowOff();
    CallLater(0.75, [this] { PopUpgradeParticle(); });
}

void LoaderBase::PopUpgradeParticle() {
    if (upgradeParticle) upgradeParticle->Play();
    SoundManager::Play(SoundEffects::DoctorSpeedUp);
}

void LoaderBase::Carry() {
    if (animator) animator->isRigOn = loaderStorage->Count() > 0;
}
