/*
 * Runs the working day of a reception desk: after the loading overlay it waits until somebody can
 * serve, awaits one ServeTurn and begins again. The zone callbacks keep playerIn, which
 * activeReceptionist consults when no receptionist is employed, so the player's coming can set the
 * loop going.
 */
#include "mechanics/DeskBase.h"

#include <algorithm>

#include "engine/Physics.h"
#include "engine/Report.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/ProgressBase.h"
#include "mechanics/TaskFillPolish.h"
#include "services/ExtensionMethods.h"
#include "services/SoundManager.h"

void DeskBase::OnCreated() {
    if (fillImage) taskFillPolish = fillImage->Object().GetInParents<TaskFillPolish>();
}

void DeskBase::OnStarted() { Run(WorkAllDay()); }

int DeskBase::activeReceptionist() const {
    int workers = Hospital().Progress().receptionistCount;
    // The player only stands in for a missing receptionist: 0 with the player in the zone gives 1,
    // while 2 stays 2.
    if (workers == 0 && (playerIn || sameRoom)) return 1;  // a room that was begun is filled in any case
    return workers;
}

int DeskBase::Workers() const { return std::clamp(activeReceptionist(), 1, 3); }

void DeskBase::CheckSound(bool active) {
    if (active && playerIn) SoundManager::Play(SoundEffects::RecepsionLoading);
    if (!active) SoundManager::Pause(SoundEffects::RecepsionLoading);
}

Routine DeskBase::WorkAllDay() {
    constexpr double kLoadingOverlay = 6;
    co_await Seconds(kLoadingOverlay);
    loadingPanelClosed = true;
    if (fillImage) ExtensionMethods::SetFillAmountInverse(*fillImage, 0);
    co_await Seconds(0.1);
    for (;;) {
        // Gives up at least one physics step per round, so a turn that ends at once can't spin the
        // loop within a frame.
        co_await PhysicsStep();
        co_await CoroutineUtils::WaitUntilBool([this] { return activeReceptionist() != 0; });
        co_await ServeTurn();
    }
}

void DeskBase::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Player || playerIn || receptionistWorking) return;
    playerIn = true;
    Hospital().Player().playerBusy = true;
}

void DeskBase::OnZoneLeave(Collider& other) {
    if (other.Layer() != Layer::Player || !playerIn) return;
    // Called while playerIn is still true, so an override sees the state from before the leave.
    PlayerLeft();
    playerIn = false;
    Hospital().Player().PlayerBusy(false);
}

void DeskBase::Describe(Report& report) const {
    report("playerIn", playerIn)("receptionists", activeReceptionist())("isOpen", loadingPanelClosed);
}
