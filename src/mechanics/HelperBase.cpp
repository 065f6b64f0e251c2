/*
 * Adds to NPCBase what sets nurses, doctors and premium helpers apart: their speed table, level
 * key, clothes and music. UpgradeHelper stores the new level, refreshes the speed and changes the
 * clothes if the helper is visible. StartUp holds a helper back until preShow is true and then
 * lets it join the board once.
 */
#include "mechanics/HelperBase.h"

#include "engine/Animator.h"
#include "engine/drawing/Particles.h"
#include "mechanics/MusicBox.h"
#include "mechanics/StaffBoard.h"
#include "services/EventManager.h"

namespace {
constexpr int kFirstDoctor = 100, kMusicLayer = 1;
}

const char* HelperBase::Kind() const { return isPremium ? "Premium" : isDoctor ? "Doctor" : "Nurse"; }

std::string HelperBase::EventSource() const {
    // Doctors have indices from 100 on but are reported from 1: index 102 gives "Doctor3", while a
    // nurse with index 3 gives "Helper3".
    return isDoctor ? "Doctor" + std::to_string(index - kFirstDoctor + 1) : "Helper" + std::to_string(index);
}

std::string HelperBase::LevelKey() const {
    return isPremium ? std::string() : "helperLevel" + std::to_string(index);
}

const std::vector<float>* HelperBase::SpeedLevels() const {
    auto* board = StaffBoard::Instance();
    // Null means that there is no table to look in, either for a premium helper or while no board
    // exists.
    return isPremium || !board ? nullptr : &board->helperSpeedLevels(isDoctor);
}

// ---- Coming on duty

void HelperBase::OnShown() {
    SetHelperSpeed();  // also when it was hidden in the middle of an upgrade
    // The first showing is dressed a physics step later by the routine; later ones are dressed at
    // once.
    if (!isPremium && isFirstVisual)
        Run(SetHelperVisual(-1));
    else if (!isPremium)
        Dress(Level());
    NPCBase::OnShown();
}

Routine HelperBase::StartUp() {
    co_await Seconds(0.1);
    if (!preShow && musicBox) musicBox->Open();
    co_await CoroutineUtils::WaitUntilBool([this] { return preShow; });
    // The exchange leaves hasJoined true, so a repeated StartUp doesn't join a second time.
    if (!std::exchange(hasJoined, true)) JoinBoard();
}

// ---- Upgrades

void HelperBase::UpgradeHelper(bool helperShow) {
    int level = Level() + 1;
    EventManager::UpgradeEvent(EventSource(), "Speed", level, "null");
    StoreLevel(level);
    SetHelperSpeed();
    // A hidden helper is skipped, because OnShown dresses it by its stored level when it appears.
    if (IsActive()) Run(SetHelperVisual(level));
    if (WantsVisit(level, helperShow)) ShowOff();
}

Routine HelperBase::SetHelperVisual(int helperLevel) {
    if (isFirstVisual)
        co_await PhysicsStep();
    else
        co_await Seconds(1);
    isFirstVisual = false;
    Dress(helperLevel < 0 ? Level() : helperLevel);
}

// ---- Music

void HelperBase::PlayMusic(bool plays) {
    if (!isPremium) return;
    // The bool becomes a weight of 1 or 0, so the layer is either fully on or off.
    if (animator) animator->SetLayerWeight(kMusicLayer, plays);
    if (musicalParticle) plays ? musicalParticle->Play() : musicalParticle->Stop();
}

void HelperBase::Rest() {
    if (!isPremium) return;
    PlayMusic(false);
    CallLater(0.2, [this] {
        // Asked again after the delay, as the helper may have stopped waiting by then.
        if (alreadyWaiting && musicBox) musicBox->Open();
    });
}
